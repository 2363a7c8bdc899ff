/*
 * Keeps the latest lines of each chat channel and passes new ones to the connections registered
 * for it. Registering stores the channel in the connection's `seat` and sends back the lines so
 * far. After that, messages from clients and from the timer both go through `say`, which stores a
 * line before it pushes it.
 */
import { getServiceId } from '#core/config/services'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { anyOf } from '../chance'
import { anything, text } from '../fields'
import { service } from '../service'

interface Message {
  /** The sender's display name. Some players have none yet. */
  n: string | null
  c: string
  /** True for messages of the portal. They go to the players of edition `s`. */
  ad?: boolean
  s?: number
}

const remembered = 30
const longest = 200

const opening: Message[] = [
  { n: 'Hệ thống', c: 'Chúc các bạn chơi vui vẻ, văn minh!', ad: true, s: getServiceId() },
  { n: 'minhquan_68', c: 'Phiên này tài nhé anh em' },
  { n: 'HoangYen', c: 'Xỉu đi, cầu 1-1 rồi' },
  { n: 'BaoTran99', c: 'Vừa về bờ, cảm ơn nhà cái :))' },
  { n: null, c: 'Mình mới vào, mong được giúp đỡ' },
]
const chatter = [
  'Tài tài tài!',
  'Xỉu chắc luôn',
  'Ai theo cầu bệt không?',
  'Ván này nghỉ',
  'Trúng rồi anh em ơi',
  'Đen quá',
]

/** The players' chat beside the dice tables. It has several channels. */
export default service(SubdomainName.CHAT, ({ every, hub, lively }) => {
  const chat = hub<string>(HubName.ChatHub, { manyDevices: true })
  const channels = new Map<string, Message[]>()
  // A channel without messages falls back to `opening`, and its first message is added behind
  // these lines, so they stay until newer ones push them out.
  const linesOf = (channel: string) => channels.get(channel) ?? opening

  function say(channel: string, message: Message) {
    // Builds a new array, because channels share `opening` and a push into it would show up in
    // others. With 30 lines stored, the new one makes 31 and the oldest is cut off.
    channels.set(channel, [...linesOf(channel), message].slice(-remembered))
    for (const window of chat.connections())
      if (window.seat === channel)
        window.push(message.ad ? MethodHubOnName.SYSTEM_MESSAGE : MethodHubOnName.RECEIVE_MESSAGE, message)
  }

  chat.on(MethodHubName.REGISTER_CHAT, [text, anything], (from, channel) => {
    from.seat = channel
    from.push(MethodHubOnName.LIST_LAST_MESSAGES, JSON.stringify(linesOf(channel)))
  })
  chat.on(MethodHubName.UNREGISTER_CHAT, [text], from => {
    from.seat = undefined
  })
  chat.on(MethodHubName.SEND_MESSAGE, [text, text], (from, words, channel) => {
    const { AccountName } = from.player.info
    if (words.trim() === '') return
    // The length counts before trimming: 200 characters pass, 201 are refused.
    if (words.length > longest) return from.push(MethodHubOnName.MESSAGE, `Tin nhắn dài nhất ${longest} ký tự`)
    say(channel, { n: AccountName, c: words })
  })

  if (lively)
    every(5, () => {
      // Leaves out the first entry, which speaks for the portal, and the last, which has no name.
      const { n } = anyOf(opening.slice(1, 4))
      const channel = Math.random() < 0.5 ? 'taixiu' : 'txmd5'
      say(channel, { n, c: anyOf(chatter) })
    })
})
