/** Games that have another name in the histories than in the lobby. */
export const gameNames: Readonly<Record<string, string>> = {
  'Chiêm Tinh': 'Na Tra',
  'Thần Tài': 'Thần Tài',
  Bikini: 'Hải Tặc',
  'Đua Xe': 'Ruvadiru',
  'Chim Điên': 'Thủy Cung',
  JEWL: 'Kim Cương',
  'Xóc Đĩa': 'Xóc Đĩa Tứ Linh',
  HiLo: 'Trên Dưới',
  '76': 'Div Izur Iri Ve',
}
