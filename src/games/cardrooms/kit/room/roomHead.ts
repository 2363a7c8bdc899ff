import { Tool } from '#core/tool'
import { column, row, stack } from '#engine/layout'
import { type Child, everywhere } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

/** The upper edge of a table: the back button, the name of the game, the stake and the tools. */
export function roomHead(title: string, tools: readonly Child[]) {
  const back = iconButton({ face: 'icon-button', icon: 'sign-left', iconSize: 40, caption: 'Rời bàn' })
  const room = text('', 'caption', { size: 21 })
  const game = text('', 'caption', { colour: colour.dim })
  const leaving = stack({ width: 258, height: 30, active: false }, [
    picture('tag-red', { pin: everywhere }),
    text('Rời bàn khi hết ván', 'tag'),
  ])
  const node = stack({ pin: everywhere }, [
    row({ pin: { left: 22, top: 16 }, height: 72, gap: 18 }, [
      back,
      column({ gap: -4, align: 'start' }, [row({ gap: 14 }, [text(title, 'heading'), game]), room, leaving]),
    ]),
    row({ pin: { right: 22, top: 16 }, gap: 12 }, tools),
  ])
  return {
    node,
    back,
    /** The player goes when the game ends. */
    set isLeaving(isLeaving: boolean) {
      leaving.active = isLeaving
      room.node.active = !isLeaving
    },
    /** The number of the table, its stake and the running game. */
    setRoom(table: number, stake: number, gameId = 0, stakeName = 'Cược') {
      room.text = `Bàn ${table} · ${stakeName} ${Tool.formatNumber(stake)}`
      game.text = gameId > 0 ? `#${gameId}` : ''
    },
  }
}
