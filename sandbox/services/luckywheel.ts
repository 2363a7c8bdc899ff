/*
 * Serves a wheel with two rings, where one spin yields a money prize and a free spin prize
 * together. A spin needs a solved captcha and a remaining turn; the money then goes through the
 * ledger, and the free spins are added for the game that the drawn field names. IDs on both rings
 * start at 1, so a prize is found at its ID minus 1. Turns and history are kept in memory for each
 * account.
 */
import { GameId, getGameName } from '#core/config/games'
import { SubdomainName } from '#core/net/subdomains'
import type { BigWin, PastSpin, SpinResult } from '#events/luckywheel/commands'
import { bigPrizes, freeSpinPrizes } from '#events/luckywheel/prizes'
import type { Account } from '../accounts'
import { anyNumber, anyOf } from '../chance'
import { text, whole } from '../fields'
import { someNames } from '../names'
import { service } from '../service'

interface Guest {
  left: number
  spins: PastSpin[]
}

const granted = 3
const errors = { captcha: -100, noSpins: -200 }

/** All fields of the large ring have the same width, but not the same chance. */
function drawPrizes(): [number, number] {
  // IDs are given before the filter, so each still points at its place in `bigPrizes`: the prize
  // at index 3 keeps ID 4 even if an earlier one drops out. Prizes above 100,000 come only from a
  // forced result.
  const small = bigPrizes.map((prize, i) => ({ prize, id: i + 1 })).filter(({ prize }) => prize <= 100_000)
  return [anyOf(small).id, anyNumber(1, freeSpinPrizes.length)]
}

const isPair = (value: unknown): value is [number, number] =>
  Array.isArray(value) && bigPrizes[value[0] - 1] !== undefined && freeSpinPrizes[value[1] - 1] !== undefined

const time = (at = new Date()) => at.toISOString().slice(0, 19)
const nameOf = (id: number) => {
  const { spins, game } = freeSpinPrizes[id - 1]!
  return spins > 0 ? `${spins} lượt quay ${game}` : ''
}
const gameNamed = (name: string) => Object.values(GameId).find(id => getGameName(id) === name)

/** `force({ game: 'luckywheel', result: [1, 4] })` decides the next prizes of the large and the small ring. */
export default service(SubdomainName.VQMM, ({ captchas, freeSpins, get, ledger, post, results }) => {
  const nextPrizes = results.of('luckywheel', isPair)
  const guests = new WeakMap<Account, Guest>()
  const winners: BigWin[] = someNames(9).map((Username, i) => ({
    CreatedTime: time(new Date(Date.now() - (i + 1) * 3_700_000)),
    ServiceID: 1,
    Username,
    PrizeValue: bigPrizes[(i * 4) % bigPrizes.length]!,
    FreeSpinName: nameOf(1 + (i % freeSpinPrizes.length)),
  }))
  const guest = (player: Account): Guest => {
    // The stored object itself is returned, so a spin can change `left` and `spins` in place.
    const known = guests.get(player) ?? { left: granted, spins: [] }
    guests.set(player, known)
    return known
  }

  get('api/luckyrotation/GetAccountInfo', {}, ({ player }) => ({
    Quantity: guest(player).left,
    IsOpen: true,
    Response: 1,
    Message: null,
  }))
  get('api/luckyrotation/GetCaptcha', {}, () => {
    const { id, picture } = captchas.create()
    return [id, picture]
  })
  const order = { Captcha: text, PrivateKey: text, DeviceID: whole }
  post('api/luckyrotation/Spin', order, ({ input, player }): Partial<SpinResult> => {
    const here = guest(player)
    // Both checks come before the draw, so a wrong captcha costs no turn and a refused spin does
    // not ask for the forced result.
    if (!captchas.use(input.PrivateKey, input.Captcha)) return { Response: errors.captcha }
    if (here.left === 0) return { Response: errors.noSpins }
    const [PrizeID, FreeSpinID] = nextPrizes() ?? drawPrizes()
    const PrizeValue = bigPrizes[PrizeID - 1]!
    const FreeSpinName = nameOf(FreeSpinID)
    here.left--
    ledger.win(player, PrizeValue, GameId.VQMM)
    here.spins.unshift({ CreatedTime: time(), PrizeValue, FreeSpinName })
    const { game, spins: FreeSpinValue } = freeSpinPrizes[FreeSpinID - 1]!
    const gameId = gameNamed(game)
    // A field whose game text matches no known game name adds no free spins.
    if (gameId) freeSpins.add(player, gameId, FreeSpinValue)
    return { Response: 1, PrizeID, PrizeValue, FreeSpinID, FreeSpinValue, FreeSpinName }
  })
  get('api/luckyrotation/GetHistory', {}, ({ player }) => guest(player).spins)
  get('api/luckyrotation/GetBigWinner', {}, () => winners)
})
