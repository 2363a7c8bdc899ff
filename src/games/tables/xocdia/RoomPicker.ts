/*
 * Lays a choice of four pictures over the table and keeps a door button that opens it again. The
 * layer is not switched off at the start, so the choice is there before the first press. choose
 * changes only the picture on the door and hides the layer; the room is passed on to nobody.
 */
import { Component } from '#engine/component'
import { quadIn } from '#engine/ease'
import { numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { tween } from '#engine/tween'
import { iconButton } from '#engine/widgets/iconButton'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

const rooms = [1, 2, 3, 4] as const
const small = { width: 84, height: 60 }

/**
 * Lets the player choose one of four rooms. They differ only in their pictures and lead to the same table. The picture
 * of the chosen room is shown beside the title.
 */
export class RoomPicker extends Component {
  private readonly layer: Node
  /**
   * Hidden until the first choice, as the first room's picture would otherwise look like a choice
   * already made.
   */
  private readonly chosen = picture('xocdia-room-1', { ...small, active: false })
  private readonly door = iconButton({ width: 92, height: 72, caption: 'Chọn phòng', pin: { left: 300, top: 16 } })

  constructor() {
    super()
    const cards = rooms.map(room =>
      iconButton({
        face: numberedFrame('xocdia-room', room),
        width: 250,
        height: 180,
        caption: `Phòng ${room}`,
        press: () => this.choose(room),
      }),
    )
    this.layer = new Node({
      pin: everywhere,
      z: 15,
      children: [
        shade({ opacity: 235 }),
        label({ text: 'CHỌN PHÒNG', style: 'display', size: 60, y: 190 }),
        row({ gap: 32, y: -10 }, cards),
      ],
    })
    this.door.node.add(this.chosen.node)
    new Node({ pin: everywhere, z: 15, children: [this.door, this.layer] }).attach(this)
  }

  protected override onLoad() {
    this.door.onPress = () => this.showNodeLobby()
  }

  private showNodeLobby() {
    // The last choice has faded the layer to 0, so making it active alone would bring it back
    // invisible.
    this.layer.opacity = 255
    this.layer.active = true
  }

  private choose(room: (typeof rooms)[number]) {
    this.chosen.frame = numberedFrame('xocdia-room', room)
    this.chosen.node.active = true
    tween(this.layer)
      .to({ opacity: 0 }, 0.15, quadIn)
      .call(() => {
        // Waits for the end of the fade, since an inactive layer would vanish at once. The opacity
        // alone would leave an unseen layer active over the table.
        this.layer.active = false
      })
  }
}
