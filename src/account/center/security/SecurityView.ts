/*
 * Puts the four security parts under one row of tabs and shows one of them at a time. A tab press,
 * a part name kept in storage and a missing phone number all lead to activeTap, which keeps the
 * tabs and the visible panel in step.
 */
import { Tool } from '#core/tool'
import { accountPageSize } from '#core/windows/AccountTabs'
import { Component } from '#engine/component'
import { column, stack } from '#engine/layout'
import type { Node } from '#engine/node'
import { tabs } from '#engine/widgets/tabs'
import { showOnly } from '../../kit/showOnly'
import { infoPanel } from './infoPanel'
import { LoginCodePanel } from './LoginCodePanel'
import { PhonePanel } from './PhonePanel'
import { panelHeight } from './panelHeight'
import { SafePanel } from './SafePanel'

const parts = [
  { id: 'SECURITY', text: 'Số điện thoại' },
  { id: 'SECURITYLOGIN', text: 'Đăng nhập OTP' },
  { id: 'KETANTOAN', text: 'Két an toàn' },
  { id: 'Info', text: 'Hướng dẫn' },
] as const
type PartName = (typeof parts)[number]['id']

/**
 * Accepts only known ids. 'KETANTOAN' passes, while null or an unknown name fails and leaves the
 * current part open.
 */
const isPart = (name: string | null): name is PartName => parts.some(({ id }) => id === name)

/** All security settings of the account. One part is shown at a time. */
export class SecurityView extends Component {
  /**
   * Must stay above panels, whose initializer reads its node. It has its own field because onLoad
   * also sets its callback.
   */
  private readonly loginCode = new LoginCodePanel()
  private readonly panels: Record<PartName, Node> = {
    SECURITY: new PhonePanel().node,
    SECURITYLOGIN: this.loginCode.node,
    KETANTOAN: new SafePanel().node,
    Info: infoPanel(),
  }
  private readonly tabs = tabs<PartName>({ items: parts })

  constructor() {
    super()
    showOnly(this.panels, 'SECURITY')
    // The panels take the page height less 74. With the gap of 14, that leaves 60 for the tabs.
    column({ ...accountPageSize, gap: 14 }, [
      this.tabs,
      stack({ width: accountPageSize.width, height: panelHeight }, Object.values(this.panels)),
    ]).attach(this)
  }

  protected override onLoad() {
    this.tabs.onChange = name => this.activeTap(name)
    this.loginCode.onPhoneMissing = () => this.activeTap('SECURITY')
  }

  protected override onEnable() {
    this.reopened()
  }

  /** Called when the page is opened again, perhaps for another part. */
  reopened() {
    const wanted = Tool.getItem('@startTabSecurity')
    if (isPart(wanted)) this.activeTap(wanted)
  }

  activeTap(name: PartName) {
    this.tabs.chosen = name
    showOnly(this.panels, name)
  }
}
