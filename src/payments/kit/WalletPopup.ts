import type { ShopTab } from '#core/config/tabs'
import { Pages, tabbedWindow } from '#core/kit/tabbedWindow'
import { Tool } from '#core/tool'
import type { StorageKey } from '#core/tool/storageKeys'
import { Component } from '#engine/component'
import type { Child } from '#engine/node'
import type { TabItem } from '#engine/widgets/tabs'

export interface WalletPage extends TabItem<ShopTab> {
  create: () => Component
}

export interface WalletPopupProps {
  title: string
  /** If a tab is requested that the popup does not have, the first one is shown. */
  pages: readonly WalletPage[]
  foot?: readonly Child[]
  /** The key under which the lobby stores the tab that is shown first. */
  startKey: StorageKey
  closed: () => void
}

/** A window for money, with a tab and a page for each way to pay. */
export class WalletPopup extends Component {
  private readonly ui
  private readonly pages: Pages<ShopTab>

  constructor(private readonly props: WalletPopupProps) {
    super()
    const { title, pages, foot } = props
    this.ui = tabbedWindow<ShopTab>({ title, items: pages, foot })
    this.pages = new Pages<ShopTab>(this.ui.pages, id => this.pages.mount(id, this.pageOf(id)!.create()))
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    this.ui.window.onClosed = this.props.closed
    this.ui.tabs.onChange = tab => this.activeTab(tab)
    this.reopened()
  }

  get currentTab() {
    return this.pages.shown
  }

  /** Called when the window is opened again, perhaps with another tab. */
  reopened() {
    this.activeTab(Tool.getItem(this.props.startKey) ?? '')
  }

  /** With a nickname, the transfer page already has the name of the receiver. */
  activeTab(wanted: string, nickname = '') {
    Tool.setItem('@nickNameAgency', nickname)
    const tab = this.pageOf(wanted)?.id ?? this.pages.shown ?? this.props.pages[0]!.id
    this.ui.tabs.chosen = tab
    this.pages.show(tab)
  }

  private pageOf(tab: string) {
    return this.props.pages.find(({ id }) => id === tab)
  }

  closeClicked() {
    this.ui.window.close()
  }
}
