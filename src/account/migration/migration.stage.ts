import { configure } from '#core/config/settings'
import { asPlayer } from '#core/session/sandboxPlayer'
import { BlockDulmView } from './BlockDulmView'
import { DomainView } from './DomainView'
import { create as dnsHelp } from './dns-help.popup'
import { MoveDulmView } from './MoveDulmView'
import { UpdateAccountView } from './UpdateAccountView'

export const scenes = {
  'move-dulm': asPlayer('move01', () => new MoveDulmView()),
  'move-dulm-informs': asPlayer('demo01', () => new MoveDulmView()),
  'update-account': asPlayer('move01', () => new UpdateAccountView()),
  'block-dulm': () => new BlockDulmView(),
  'moved-domain': () => {
    configure({ blockedHosts: [location.hostname], newHosts: ['moi.portal.example'] })
    return new DomainView()
  },
  'dns-help': () => {
    configure({ dnsHelpPhone: 'https://help.example/phone', dnsHelpComputer: 'https://help.example/computer' })
    return dnsHelp()
  },
}
