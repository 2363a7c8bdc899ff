import { each, type Sheet } from '../sheet'
import { raised } from '../things/icons'
import { copySign } from '../things/signs'
import { bankPlate, slip, slipRow } from '../things/wallet'

/** The codes of the banks, in the order in which the client numbers them. */
const banks = 'TCB VCB BIDV VPB MB ACB DAB EIB MSB STB VCCB VTB SHB SCB TPB PVC'.split(' ')

export const sheet: Sheet = {
  scale: 2,
  // Phones get the same file, because the banks are shown larger than they are drawn.
  small: 2,
  quality: 85,
  drawings: {
    ...Object.fromEntries(banks.map((letters, i) => [`bank-${i}`, bankPlate(letters)])),
    slip: slip(true),
    'slip-quiet': slip(false),
    'slip-row': slipRow(false),
    'slip-row-main': slipRow(true),
    'sign-copy': copySign('#ffffff'),
    'sign-copy-gold': copySign('#5b2500'),
    ...each(['link', 'high-voltage'], 'icon', name => raised(name)),
  },
}
