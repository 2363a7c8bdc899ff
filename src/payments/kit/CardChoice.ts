import { CardOperatorCode, CardType } from '#core/config/cards'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, grid, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { Picture, picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { tabs } from '#engine/widgets/tabs'

/** The operators whose cards are offered, in the order of the payment service's lists. */
const operators = [
  { id: CardOperatorCode.VIETTEL, text: CardType.VIETTEL },
  { id: CardOperatorCode.MOBIFONE, text: CardType.MOBIFONE },
  { id: CardOperatorCode.VINAPHONE, text: CardType.VINAPHONE },
] as const
export type Operator = (typeof operators)[number]['id']
export const operatorCodes = operators.map(({ id }) => id)

export interface CardOffer {
  value: number
  /** Stands after the value. */
  unit?: string
  /** What the card costs, or how much the player gets for it. */
  price?: string
}

/** More do not fit. */
const mostOffers = 12
const [edge, top, gap] = [26, 108, 14]
const tallest = 128

class OfferTile extends Pressable {
  private readonly face = new Picture({ frame: 'field', pin: everywhere })
  private readonly value = label({ style: 'name', size: 36 })

  constructor({ value, unit = '', price }: CardOffer, width: number, height: number, press: () => void) {
    super()
    const amount = `${Tool.formatNumber(value)} ${unit}`.trim()
    this.value.text = amount
    const note = price && label({ text: price, style: 'caption', maxWidth: width - 16 })
    new Node({ width, height, children: [this.face, column({ gap: -4 }, [this.value, note || null])] }).attach(this)
    this.onPress = press
    this.listen(amount)
  }

  set chosen(chosen: boolean) {
    this.face.frame = chosen ? 'field-focus' : 'field'
    this.value.colour = chosen ? colour.gold300 : colour.ivory
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? 0.96 : 1
  }
}

/**
 * The player chooses an operator and one of its cards. The chosen value stays when the list is loaded again or another
 * operator is chosen, as long as there is such a card. If not, the first one is chosen.
 */
export class CardChoice<Offer extends CardOffer> extends Component {
  onChange: (offer: Offer | null) => void = () => {}
  /** Called when the player chooses an operator before there are cards. */
  onEmpty: () => void = () => {}
  private readonly tiles = grid({ columns: 2, gap, pin: { top } }, [])
  private readonly tabs = tabs<Operator>({ items: operators, pin: { top: 26 }, change: () => this.show() })
  private offers: readonly (readonly Offer[])[] | null = null
  private chosen: Offer | null = null
  private place = 0
  private readonly hint = label({ style: 'body', wrap: 420 })

  /** With `keepsPlace`, the place in the list stays, and not the value. */
  constructor(
    width: number,
    height: number,
    private readonly keepsPlace = false,
  ) {
    super()
    stack({ width, height }, [picture('menu', { pin: everywhere }), this.tabs, this.tiles, this.hint]).attach(this)
  }

  get operator(): Operator {
    return this.tabs.chosen
  }
  set operator(operator: Operator) {
    this.tabs.chosen = operator
    this.show()
  }

  get offer(): Offer | null {
    return this.chosen
  }

  /** Shown while there are no cards. */
  set note(note: string) {
    this.hint.text = note
  }

  /** One list for each operator. Viettel is the first. */
  set cards(offers: readonly (readonly Offer[])[]) {
    this.offers = offers
    this.show()
  }

  private show() {
    if (!this.offers) return this.onEmpty()
    const wanted = this.chosen?.value
    const offers = (this.offers[operators.findIndex(({ id }) => id === this.operator)] ?? []).slice(0, mostOffers)
    this.tiles.destroyChildren()
    this.hint.text = offers.length ? '' : 'Chưa có thẻ nào'
    const { width, height } = this.node
    const lines = Math.ceil(offers.length / 2)
    const tall = Math.min((height - top - edge + gap) / lines - gap, tallest)
    const shown = offers.map(offer => new OfferTile(offer, (width - 2 * edge - gap) / 2, tall, () => choose(offer)))
    const choose = (offer: Offer | null) => {
      this.chosen = offer
      this.place = offer ? offers.indexOf(offer) : 0
      shown.forEach((one, i) => {
        one.chosen = offers[i] === offer
      })
      this.onChange(offer)
    }
    for (const one of shown) this.tiles.add(one)
    const kept = this.keepsPlace ? offers[this.place] : offers.find(({ value }) => value === wanted)
    choose(kept ?? offers[0] ?? null)
  }
}
