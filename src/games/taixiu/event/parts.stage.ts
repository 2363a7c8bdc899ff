/*
 * Sets up two scenes with made-up data for looking at the parts around a dice table. The first
 * passes its data through the controllers, as the views in it listen there, and a timer adds
 * sessions and wins. The second hands its bets straight to the list, which has no such source.
 */
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { TaiXiuSessionHistoryView } from '../charts/TaiXiuSessionHistoryView'
import { ChatView, ChatView2 } from '../chat/ChatView'
import { TaiXiuController, TaiXiuMd5Controller } from '../TaiXiuController'
import { type BigBet, TaiXiuDaiGiaView } from './TaiXiuDaiGiaView'
import { TaiXiuEventView } from './TaiXiuEventView'

/**
 * The dice follow from the id alone, so a session keeps its result while the history moves on. The
 * date is not empty, which makes the marks of the history react to a press.
 */
const session = (SessionId: number) => {
  const [FirstDice, SecondDice, ThirdDice] = [1 + (SessionId % 6), 1 + ((SessionId * 7) % 5), 1 + (SessionId % 4)]
  const DiceSum = FirstDice + SecondDice + ThirdDice
  return { SessionId, CreatedDate: '2026-12-23T10:25:14.253', DiceSum, FirstDice, SecondDice, ThirdDice }
}
/**
 * Newest first, as the history view expects. Forty sessions are more than its 23 marks.
 */
const history = (newest: number) => Array.from({ length: 40 }, (_, i) => session(newest - i))

export const scenes = {
  /** The parts around a dice table, with sample data. A session ends every three seconds. */
  taixiuParts() {
    const strip = new TaiXiuSessionHistoryView(TaiXiuController)
    const events = [TaiXiuController, TaiXiuMd5Controller].map(controller => new TaiXiuEventView(controller))
    let newest = 1_284_900
    let won = 6
    strip.every(3, () => {
      // The id grows before the list is built, so the first session is new and the marks slide.
      TaiXiuController.updateSessionHistory(history(++newest))
      // Seven wins still give 3 balls and eight give 4, so at first the dragon greets at every
      // second step.
      TaiXiuController.updateStreak({ IsEventDragon: true, CordWin: ++won, CordLost: 0 })
    })
    TaiXiuController.updateSessionHistory(history(newest))
    TaiXiuController.updateStreak({ IsEventDragon: true, CordWin: won, CordLost: 0 })
    // Fifteen losses light all seven balls of the second view.
    TaiXiuMd5Controller.updateStreak({ IsEventDragon: true, CordWin: 0, CordLost: 15 })
    return stack({ pin: everywhere }, [
      column({ gap: 24 }, [
        ...events,
        strip,
        new ChatView(TaiXiuController),
        stack({ width: 1090, height: 300 }, [new ChatView2(TaiXiuMd5Controller)]),
      ]),
    ])
  },
  taixiuDaiGia() {
    const view = new TaiXiuDaiGiaView(TaiXiuController)
    const names = ['An', 'minhquan_68', 'HoangYen88', 'co3la', 'TrumCuoi', 'BaoTran99', 'VuaBip']
    let first = 0
    const show = () => {
      first++
      // Six of the seven names are shown, and the start moves by three each time. The first call
      // leaves out index 2 and the second index 5, so one player goes, one comes and the others
      // change places.
      const bets = names.slice(0, 6).map(
        (_, i): BigBet => ({
          NickName: names[(first * 3 + i) % names.length]!,
          Amount: `${90 - i * 7}.500.000`,
          Side: i % 3 ? 'Tài' : 'Xỉu',
        }),
      )
      view.updateContent(bets)
    }
    // Fills the list at once, without waiting for the timer.
    show()
    view.every(2, show)
    return view
  },
}
