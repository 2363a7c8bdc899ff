/*
 * Shows a popup with rows that lead to support chats, web pages and other views, two rows to a
 * line. The constructor collects the rows, with null in place of those whose address or feature is
 * missing, drops the nulls and sizes the window by the lines that are left. Rows for web pages
 * open a link and leave the window open, while rows for other views close it first. The chat and
 * the OTP row look up their address at the press, not when the window is built.
 */
import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { popupWindow } from '#core/kit/PopupWindow'
import { PopupController } from '#core/popups/PopupController'
import { signedIn } from '#core/session/signedIn'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { column, row } from '#engine/layout'
import { type MenuRow, menuRow } from '#engine/widgets/menuRow'

const width = 400
/**
 * A full line is 2 * 400 + 14 = 814 wide and has to fit into the window's width of 900.
 */
const gap = 14

/** Puts two rows into each line. If the last one is left alone, it gets the whole line. */
const inPairs = (rows: readonly MenuRow[]) =>
  Array.from({ length: Math.ceil(rows.length / 2) }, (_, line) => {
    // Five rows give Math.ceil(5 / 2) = 3 lines. For the last one, slice(4, 6) stops at the end of
    // the list and returns a single row.
    const pair = rows.slice(2 * line, 2 * line + 2)
    // This changes the row itself: its width goes from 400 to 814, the width of two rows and the
    // gap.
    if (pair.length === 1) pair[0]!.node.width = 2 * width + gap
    return row({ gap }, pair)
  })

/** A row that opens a web page. Null when there is no address for it. */
const page = (text: string, icon: FrameName, address: string | undefined): MenuRow | null =>
  address ? menuRow({ text, icon, width, press: () => void Config.openLink(address) }) : null

/** Ways to contact the support, and the portal's pages on other sites. */
export class SupportView extends Component {
  private readonly window

  constructor() {
    super()
    const links = LobbyController.getConfigServer()
    // A row that is dropped moves the later ones up, so which rows share a line depends on the
    // configuration.
    const rows = [
      menuRow({ text: 'Chat với CSKH', icon: 'icon-headphone', width, press: () => clickLiveChat() }),
      menuRow({ text: 'Xác thực OTP Telegram', icon: 'icon-shield', width, press: () => clickOTPTelegram() }),
      page('Bot OTP', 'icon-code-bot', links?.telegram_otp_bot),
      page('Nhóm Telegram', 'icon-speech-balloon', links?.telegram_group),
      page('Nhóm Facebook', 'icon-handshake', Config.groupFB()),
      page('Fanpage', 'icon-newspaper', Config.fanPageFB()),
      page('Tải game', 'icon-wrapped-gift', Config.taigame() || Config.download()),
      Config.hasDnsHelp()
        ? menuRow({
            text: 'Không vào được game?',
            icon: 'icon-magnifying-glass-tilted-left',
            width,
            press: () => this.leaveFor(() => LobbyController.createDNSHelpView()),
          })
        : null,
      menuRow({ text: 'Luật chơi', icon: 'icon-open-book', width, press: this.ruleClicked }),
    ].filter(row => row !== null)
    // Has to come after the filter, because the number of lines also sets the height of the
    // window. All nine rows make five lines, which gives 132 + 5 * 72 = 492.
    const lines = inPairs(rows)
    this.window = popupWindow({
      title: 'HỖ TRỢ',
      size: [900, 132 + lines.length * 72],
      content: column({ gap: 10, y: -20 }, lines),
    })
    this.window.node.attach(this)
  }

  protected override onLoad() {
    this.node.z = NoteDepth.POPUP_PORTAL
  }

  /**
   * The constructor reads this field while it builds the rows. That works because fields get their
   * values right after super(), before the rest of the constructor runs.
   */
  private readonly ruleClicked = signedIn(() => this.leaveFor(() => LobbyController.createRuleView()))

  /**
   * Takes a function instead of a view, so the next view is created only after this window has
   * been told to close.
   */
  private leaveFor(open: () => void) {
    this.window.close()
    open()
  }
}

function clickLiveChat() {
  const support = LobbyController.getConfigServer()?.telegram_cskh
  if (support) Config.openLink(support)
  else PopupController.showMessageError('Tính năng đang bảo trì!')
}

/** The link contains the account's number, so that the bot knows the player. */
function clickOTPTelegram() {
  const account = LoginController.getLoginResponse()
  // Without a login response the press ends here, and no link is opened.
  if (!account) return void LoginController.checkLogin()
  const bot = LobbyController.getConfigServer()?.telegram_otp_bot
  // The account needs a TeleID before the bot is of use, so this is checked before the link. For
  // account 42 the link ends in "?start=42", and Telegram hands that value to the bot.
  if (!account.TeleID) PopupController.showMessageError('Tài khoản của bạn chưa cập nhật SDT.')
  else if (bot) Config.openLink(`${bot}?start=${account.AccountID}`)
}
