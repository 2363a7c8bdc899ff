import { readUnasked } from '#core/kit/readUnasked'
import type { Answer } from '#core/net/answer'
import { loadFailedText } from '#core/windows/fetchModule'
import { Component } from '#engine/component'

export interface NeededDataProps<Data> {
  load: () => Promise<Answer<Data>>
  show: (data: Data) => void
  /** Tells the player why there is nothing to choose from yet. */
  tell?: (text: string) => void
  /** True loads them every time the page appears. */
  fresh?: boolean
}

/**
 * Data without which a page cannot order anything, such as a list of banks. They are loaded when the page appears. If
 * that has failed, the next press on the page asks for them again.
 */
export class NeededData<Data> extends Component {
  private data: Data | null = null
  private isLoading = false

  constructor(private readonly props: NeededDataProps<Data>) {
    super()
  }

  /** Null while they are missing. */
  get value(): Data | null {
    return this.data
  }

  /** Loads them if they are missing. */
  ask() {
    if (!this.data) void this.reload()
  }

  async reload() {
    if (this.isLoading || !this.alive) return
    const { load, show, tell } = this.props
    this.isLoading = true
    if (!this.data) tell?.('Đang tải...')
    const answer = await readUnasked(this.whileAlive(load()))
    this.isLoading = false
    if (answer) {
      this.data = answer.data
      return show(answer.data)
    }
    if (!this.data) tell?.(loadFailedText)
  }

  protected override onEnable() {
    if (this.props.fresh) void this.reload()
    else this.ask()
  }
}
