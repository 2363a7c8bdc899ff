import type { SheetName } from '#assets/sheets'
import { gameTitle } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { ChatRoomController, type ChatRoomHub } from '#core/kit/chat/ChatRoomController'
import { ChatRoomView } from '#core/kit/chat/ChatRoomView'
import type { RoomChatMessage } from '#core/kit/chat/emotions'
import { FullScreen } from '#core/kit/play/FullScreen'
import { SettingRoomView } from '#core/kit/play/SettingRoomView'
import type { SettingLink } from '#core/kit/play/settingLayout'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { AudioPool, type PoolTable } from '#core/sound/AudioPool'
import { type GamePopup, PopupHost, type PopupMakers } from '#core/windows/PopupHost'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { row } from '#engine/layout'
import { loop } from '#engine/loop'
import { type Child, everywhere, Node } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import type { SeatNames } from '#games/kit/SeatView'
import { ChipBar, type ChipBarLook } from './ChipBar'
import { ChipField, type ChipSpots } from './ChipField'
import { CrowdButton } from './CrowdButton'
import { type GateLook, GateView } from './GateView'
import type { LiveTable, TableState } from './LiveTable'
import { RepeatButtons } from './RepeatButtons'
import type { Phase, TableRules } from './rules'
import { sidesOf } from './sides'
import { type SeatSpot, TableSeats } from './TableSeats'
import { TableSession } from './TableSession'
import { TotalWinView } from './TotalWinView'
import type { TableOwner } from './tablePushes'

/** Popups that only live tables have. Those of all games are in `GamePopup`. */
export type TablePopup = 'players' | 'setting' | 'graph'

/** The places of a table's parts. (0, 0) is the middle of the screen. */
export interface TableLook extends ChipSpots {
  readonly seats: readonly SeatSpot[]
  /** Without it, the names of players from other editions are shorter. */
  readonly names?: SeatNames
  readonly gates: readonly GateLook[]
  /** The size of a chip on the table. */
  readonly chipSize: number
  readonly chips: ChipBarLook & { readonly x: number; readonly y: number }
  readonly repeats: { readonly x: number; readonly y: number; readonly width: number; readonly isRow?: boolean }
}

/** The parts that only one table has. */
export interface TableOwnParts {
  /** Drawn below the gates, for example the table itself. */
  readonly ground: readonly Child[]
  /** Drawn above gates and chips, for example cards, dice and past results. */
  readonly front: readonly Child[]
  /** Handlers for messages that only this table's server sends, or sends in its own form. */
  readonly pushes: Pushes
  /** Popups that need the parts above. */
  readonly popups?: PopupMakers<GamePopup | TablePopup>
}

interface Tool {
  readonly icon: FrameName
  readonly caption: string
  press(): void
}

export interface TableProps<Result> {
  readonly rules: TableRules<Result>
  readonly look: TableLook
  readonly sheets: readonly SheetName[]
  readonly sounds: PoolTable<string>
  readonly build: (table: LiveTable<Result>, popups: PopupHost<TablePopup>) => TableOwnParts
  readonly popups: PopupMakers<GamePopup | TablePopup>
  /** More buttons for the upper right corner. They stand left of those that all tables have. */
  readonly tools?: readonly Tool[]
  /** More buttons for the settings. */
  readonly settings?: readonly SettingLink[]
  /** The text below the table's name. Without it, that is the number of the round. */
  readonly subtitle?: (state: TableState<Result>) => string
  /** A short message for the player when a phase begins. */
  readonly phaseMessage?: (phase: Phase, table: LiveTable<Result>) => string | undefined
  /** True if chat messages are shown only in the chat panel, and not at the seats. */
  readonly isQuiet?: boolean
}

const roundNumber = ({ sessionId }: TableState<unknown>) => `Phiên: #${sessionId || ''}`

/** The window of a live table, with its connection and the parts that all tables have. */
export class TableWindow<Result> extends Component implements ChatRoomHub, TableOwner {
  private readonly session: TableSession<Result>
  private readonly seats: TableSeats
  private readonly popups = new PopupHost<TablePopup>()
  private readonly ownPopups: PopupMakers<GamePopup | TablePopup>
  private readonly popupLayer = new Node({ pin: everywhere, z: 20 })
  private readonly moveSides: (width: number) => void

  constructor(private readonly props: TableProps<Result>) {
    super()
    const { rules, look, sheets, sounds } = props
    this.session = new TableSession(rules, this)
    const { table } = this.session
    const own = props.build(table, this.popups)
    this.session.read(own.pushes)
    this.ownPopups = own.popups ?? {}
    this.seats = new TableSeats(table, look.seats, look.names)
    const crowd = new CrowdButton(table, () => this.popups.show('players'), look.crowd)
    const chips = new ChipBar(table, look.chips, { x: look.chips.x, y: look.chips.y })
    const spots = {
      seats: this.seats.places,
      crowd: crowd.node,
      dealer: look.dealer,
      ownChip: (value: number) => chips.placeOf(value),
    }
    const gates = look.gates.map(gate => new GateView(table, gate))
    const window = new Node({
      children: [
        backdrop('hall'),
        ...own.ground,
        ...gates,
        new ChipField(table, look.gates, spots, look.chipSize),
        ...gates.map(({ badge }) => badge),
        ...own.front,
        crowd,
        // The seats come after the button, so that chat messages cover it and not the other way round.
        this.seats,
        new RepeatButtons(table, look.repeats.width, look.repeats),
        chips,
        new TotalWinView(table, { x: look.chips.x, y: -226 }),
        this.title(),
        this.tools(),
        this.popupLayer,
        new ChatRoomView({ isChatNew: true }),
      ],
    })
    this.moveSides = sidesOf([...window.children, ...this.seats.places])
    window.attach(this)
    window.pin = everywhere
    this.node.attach(this.session)
    this.node.attach(new FullScreen(sheets))
    this.node.attach(new AudioPool(sounds))
  }

  override onResize(width: number) {
    this.moveSides(width)
  }

  protected override onLoad() {
    ChatRoomController.setHubView(this)
    const { table } = this.session
    this.addCleanup(
      table.on('phase', phase => {
        // On a hidden page the message would be shown much later, when it is no longer true.
        const words = loop.paused ? '' : this.props.phaseMessage?.(phase, table)
        if (words) PopupController.showNote(words)
      }),
    )
    const links: SettingLink[] = [
      { text: 'Lịch sử', icon: 'icon-scroll', press: this.popups.createHistoryView },
      { text: 'Vinh danh', icon: 'icon-trophy', press: this.popups.createTopView },
      ...(this.props.settings ?? []),
    ]
    this.popups.setPopupView(this.popupLayer, {
      setting: () => new SettingRoomView(links),
      ...this.props.popups,
      ...this.ownPopups,
    })
  }

  /** Called by the chat to send a message. */
  sendRequestOnHub(method: MethodHubName, line: string) {
    return (
      method === MethodHubName.SEND_MESSAGE && this.session.connection.call(hub => hub.sendRoomMessage(line)) !== null
    )
  }

  say(message: RoomChatMessage) {
    ChatRoomController.addChatContent(message)
    if (!this.props.isQuiet) this.seats.say(message)
  }

  setAway(isAway: boolean) {
    this.seats.setAway(isAway)
  }

  leave(words = '') {
    LobbyController.destroyDynamicView()
    if (words) PopupController.showNote(words)
  }

  private title() {
    const round = text('', 'caption', { x: 113, y: -78, anchor: [0, 0.5] })
    const { table } = this.session
    const back = iconButton({
      face: 'icon-button',
      icon: 'sign-left',
      iconSize: 46,
      caption: 'Quay lại',
      x: 58,
      y: -52,
    })
    back.onPress = () => this.leave()
    const { subtitle = roundNumber } = this.props
    this.addCleanup(table.on('change', () => (round.text = subtitle(table.state))))
    const name = label({
      text: gameTitle(this.props.rules.gameId),
      style: 'title',
      x: 112,
      y: -38,
      size: 40,
      anchor: [0, 0.5],
    })
    return new Node({ pin: { left: 0, top: 0 }, children: [back, name, round] })
  }

  private tools() {
    const add = (own: Tool) => iconButton({ face: 'icon-button', width: 68, ...own })
    const tool = (icon: FrameName, caption: string, press: () => void) => add({ icon, caption, press })
    const { popups } = this
    return row({ gap: 10, pin: { right: 24, top: 16 } }, [
      ...(this.props.tools ?? []).map(add),
      tool('icon-trophy', 'Top thắng lớn', popups.createTopView),
      tool('icon-scroll', 'Lịch sử', popups.createHistoryView),
      tool('icon-open-book', 'Hướng dẫn', popups.createHelpView),
      this.props.popups.graph && tool('icon-bar-chart', 'Thống kê', () => popups.show('graph')),
      tool('icon-speech-balloon', 'Trò chuyện', () => ChatRoomController.showChat()),
      tool('icon-gear', 'Cài đặt', () => popups.show('setting')),
    ])
  }
}
