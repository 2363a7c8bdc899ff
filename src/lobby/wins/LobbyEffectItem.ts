import type { JackpotWin } from '#core/controllers/LobbyController'
import { Tool } from '#core/tool'
import { column, row, stack } from '#engine/layout'
import { closeButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { gameShown } from './gameShown'

const size = { width: 640, height: 128 }

export const newsOf = ({ NickName, GameName }: JackpotWin) => `${NickName.toLowerCase()} nổ hũ ${gameShown(GameName)}`

/** The news of a jackpot: who, how much, in which game. */
export const lobbyEffectItem = (win: JackpotWin, close: () => void) =>
  stack(size, [
    picture('glow', { width: 900, height: 300, tint: '#ffb03a', opacity: 150 }),
    picture('bar', size),
    row({ gap: 20 }, [
      picture('coin', { width: 84, height: 84 }),
      column({ gap: 2, align: 'start' }, [
        text(newsOf(win), 'strong', { maxWidth: 440 }),
        numberLabel({ text: Tool.formatNumber(win.JackpotValue), size: 54, maxWidth: 440 }),
      ]),
    ]),
    closeButton({ width: 56, x: size.width / 2 - 8, y: size.height / 2 - 8, press: close }),
  ])
