import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { text } from '../fields'
import { service } from '../service'

/** A table without a game, where players can only chat. The stage page uses it to show the chat. */
export default service(SubdomainName.MONKEY, ({ hub }) => {
  const table = hub(HubName.MonkeyHub)
  table.on(MethodHubName.SEND_MESSAGE, [text], (from, words) => {
    const { AccountName, AccountID } = from.player.info
    if (words.trim()) table.pushAll(MethodHubOnName.RECEIVE_MESSAGE, AccountName, words, AccountID)
  })
})
