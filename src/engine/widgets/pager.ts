/*
 * Shows a row of page buttons and builds it anew when `show` gets another page or number of pages.
 * A press only reports the wanted page through `change`; the gold button moves once the owner
 * calls `show` with that page. Pages count from 1.
 */
import { Component } from '../component'
import { row } from '../layout'
import type { NodeProps } from '../node'
import { button } from './button'
import { text } from './label'
import { pagesToShow } from './pages'

export interface PagerProps extends Omit<NodeProps, 'layout' | 'children'> {
  change: (page: number) => void
}

const look = { kind: 'night', width: 62, height: 62, textSize: 28 } as const

/** Buttons for the pages of a list. They are hidden when there is only one page. */
export class Pager extends Component {
  private current = 1
  private pages = 0

  constructor(private readonly props: PagerProps) {
    super()
    row({ gap: 10, height: look.height, ...props }, []).attach(this)
  }

  get page() {
    return this.current
  }

  show(page: number, pages: number) {
    // `pages` starts at 0, so a first `show(1, 5)` gets past this although the page is the same.
    if (page === this.current && pages === this.pages) return
    this.current = page
    this.pages = pages
    this.node.destroyChildren()
    this.node.active = pages > 1
    if (pages < 2) return
    const step = (by: number, sign: string, caption: string) => {
      const way = button({ ...look, text: sign, caption, press: () => this.turn(this.current + by) })
      // On page 1 the step back would lead to 0, so that button stays in the row but cannot be
      // pressed.
      way.interactable = this.current + by >= 1 && this.current + by <= pages
      this.node.add(way)
    }
    step(-1, '‹', 'Trang trước')
    for (const one of pagesToShow(page, pages)) {
      if (one === 0) this.node.add(text('…', 'heading'))
      else {
        const kind = one === page ? 'gold' : look.kind
        this.node.add(
          button({ ...look, kind, text: String(one), caption: `Trang ${one}`, press: () => this.turn(one) }),
        )
      }
    }
    step(1, '›', 'Trang sau')
  }

  private turn(page: number) {
    // The gold button of the present page comes here too, and must not report a change.
    if (page !== this.current) this.props.change(page)
  }
}

export const pager = (props: PagerProps) => new Pager(props)
