/*
 * Puts sample seats, chips and cards together in one scene, so that their looks can be seen side
 * by side without a game. The seats get their states while the scene is built. The chips and cards
 * wait for the button, which runs play each time it is pressed.
 */
import { everywhere, Node } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import { button } from '#engine/widgets/button'
import { CardView } from './CardView'
import { ChipLayer } from './ChipLayer'
import { SeatView } from './SeatView'

const player = (nickName: string, avatar: number, balance: number) => ({ nickName, avatar, balance })

/** Seats in all states, chips that fly, and cards that turn over. */
function pieces() {
  const own = new SeatView({ x: -520, y: -200, isOwn: true })
  own.seat(player('hoangyen_88', 1, 128_450_000))
  own.turn.begin(20)
  const winner = new SeatView({ x: -300, y: 160 })
  winner.seat(player('trungkien99', 2, 42_500_000))
  winner.showResult(975_000)
  const loser = new SeatView({ x: -80, y: 160 })
  loser.seat(player('lananh.hn', 3, 18_200_000))
  loser.showResult(-50_000)
  const gone = new SeatView({ x: 140, y: 160 })
  // The only player here with a serviceId, added to what the helper returns.
  gone.seat({ ...player('NguoiChoiXa', 4, 900_000), serviceId: 2 })
  gone.setAway(true)
  const plain = new SeatView({ x: 360, y: 160 })
  plain.seat(player('thuha.sg', 7, 3_050_000))
  // Nobody is seated here, so the free seat itself is seen.
  const free = new SeatView({ x: 560, y: 160, showsFree: true })
  const chips = new ChipLayer(52)
  const card = new CardView({ x: 420, y: -140 })
  const second = new CardView({ x: 540, y: -140, face: 'card-A-spades' })
  const play = () => {
    // Five chips start at the own seat, each to its own random point with x from -60 to 140 and y
    // from -120 to -80.
    for (const value of [100, 3000, 50_000, 12_500, 50_000_000])
      chips.throw(value, own.node, { x: -60 + Math.random() * 200, y: -120 + Math.random() * 40 })
    // Goes by the face at the time of the press: the back turns to the ten of hearts, any other
    // face to the back.
    card.flip(card.face === 'card-back' ? 'card-10-hearts' : 'card-back')
    second.dealFrom({ x: 0, y: 300 })
  }
  const press = button({ text: 'CHƠI', width: 200, x: 0, y: -320, press: play })
  return new Node({
    pin: everywhere,
    children: [backdrop('hall'), own, winner, loser, gone, plain, free, card, second, chips, press],
  })
}

export const scenes = { tablePieces: pieces }
