/**
 * The codes of each bank, in the order of the logos. Some are cut or end with a space, because the servers send them
 * like that.
 */
const banks = [
  ['TCB', 'TECHCOMB'],
  ['VCB', 'VIETCOMB'],
  ['BIDV', 'BIDV '],
  ['VPB', 'VPBANK ', 'VPBANK'],
  ['MBB', 'MB ', 'MB'],
  ['ACB'],
  ['DAB', 'DONGABAN'],
  ['EIB', 'EXIMBANK'],
  ['MSB'],
  ['STB', 'SACOMBANK'],
  ['VCCB'],
  ['VTB', 'VIETINBA'],
  ['SHB'],
  ['SCB'],
  ['TPBANK'],
  ['PVCOM'],
]

/** Index of a bank's logo. -1 when there is none: then the lists do not show the bank. */
export const getIndexSpriteFrameBank = (code: string): number => banks.findIndex(codes => codes.includes(code))
