/** Codes of each bank, in the order of the logos. Several are cut short or end in a blank, as the servers send them. */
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

/** Place of a bank's logo; -1 for a bank without one, which the lists then leave out. */
export const getIndexSpriteFrameBank = (code: string): number => banks.findIndex(codes => codes.includes(code))
