import { loadSheet } from '#assets/sheets'
import { Component } from '#engine/component'
import { backOut, quadIn, sineInOut } from '#engine/ease'
import { numberedFrame } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { stage } from '#engine/stage'
import { type Tween, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { indexOfEmotion, type RoomChatMessage } from './emotions'
import { withoutGaps } from './withoutGaps'

const widest = 260
const emotionSize = 110
const [opening, reading, closing] = [0.2, 3, 0.2]
/** Space between the text and the edge of the screen. */
const margin = 8

/** Each emotion has a movement. These lists contain their indexes; all others grow and shrink a little. */
const shaking = [8, 9, 10, 11, 12, 14]
const waving = [4, 6, 16, 20]
const jumping = [2, 3, 13, 15, 21]

const beat = 0.12

function animate(emotion: Tween, index: number) {
  if (shaking.includes(index)) for (let i = 0; i < 8; i++) emotion.by({ x: i % 2 ? 10 : -10 }, beat / 2)
  else if (waving.includes(index))
    for (let i = 0; i < 6; i++) emotion.to({ angle: i % 2 ? 16 : -16 }, 2 * beat, sineInOut)
  else if (jumping.includes(index))
    for (let i = 0; i < 6; i++) emotion.by({ y: i % 2 ? -18 : 18 }, 1.5 * beat, sineInOut)
  else for (let i = 0; i < 6; i++) emotion.to({ scale: i % 2 ? 1 : 1.14 }, 2 * beat, sineInOut)
}

function bubble(text: string) {
  const words = richText({ text, size: 22 })
  const long = words.node.width > widest
  const content = long ? richText({ text, size: 22, lines: 3, width: widest }) : words
  if (long) words.node.destroy()
  const { width, height } = content.node
  const face = picture('menu', { width: width + 36, height: height + 24 })
  return new Node({ width: width + 36, height: height + 24, children: [face, content] })
}

/** Shows the last line of a player for a moment beside his seat. */
export class SeatChat extends Component {
  private shown: Node | null = null
  /** Counts what was shown or removed, because an emotion can arrive late. */
  private news = 0

  constructor(props: NodeProps = {}) {
    super()
    new Node(props).attach(this)
  }

  /** Takes the arguments of "receiveMessage". */
  showChat(message: RoomChatMessage) {
    const index = indexOfEmotion(message)
    if (index < 0) this.show(bubble(withoutGaps(message[1] ?? '')))
    else void this.showEmotion(index)
  }

  protected override onDisable() {
    this.clear()
  }

  /** Removes the line, for example because its player has left. */
  clear() {
    this.news++
    this.shown?.destroy()
    this.shown = null
  }

  private async showEmotion(index: number) {
    const { news } = this
    await this.whileAlive(loadSheet('emotions'))
    if (!this.activeInTree || news !== this.news) return
    const emotion = picture(numberedFrame('emotion', index), { width: emotionSize, height: emotionSize })
    this.show(new Node({ width: emotionSize, height: emotionSize, children: [emotion] }))
    animate(tween(emotion.node), index)
  }

  private show(node: Node) {
    this.clear()
    this.shown = node
    this.node.add(node)
    this.keepOnScreen(node)
    node.scale = 0.5
    tween(node)
      .to({ scale: 1 }, opening, backOut)
      .wait(reading)
      .to({ opacity: 0 }, closing, quadIn)
      .call(() => this.clear())
  }

  /** Moves the text so that it stays on the screen, because many seats are near its edge. */
  private keepOnScreen(node: Node) {
    const { x, y } = stage.root.fromWorld(node.toWorld())
    const within = (place: number, space: number) => {
      const most = space / 2 - margin
      return Math.min(Math.max(place, -most), most)
    }
    const inside = { x: within(x, stage.width - node.width), y: within(y, stage.height - node.height) }
    Object.assign(node, this.node.fromWorld(stage.root.toWorld(inside)))
  }
}
