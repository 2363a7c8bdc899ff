import { playGames } from './playGames'

/** Games with reels are in `reels.test.ts`. Some others, such as fishing and hold'em, have only tests of their own. */
playGames([
  { tile: 'Tài Xỉu', ready: 'Đặt Tài', round: ['Đặt Tài', '50K', 'ĐẶT'], told: 'thành công', leave: ['Đóng'] },
  { tile: 'Tài Xỉu MD5', ready: 'Đặt Xỉu', round: ['Đặt Xỉu', '10K', 'ĐẶT'], told: 'thành công', leave: ['Đóng'] },
  ...['TIẾN LÊN MN', 'MẬU BINH'].map(tile => ({
    tile,
    ready: 'Cược 1.000',
    round: ['Cược 1.000', 'Rời bàn'],
    told: 'Bạn đã rời phòng',
    leave: ['Quay lại'],
  })),
  ...[
    { tile: 'Baccarat', ready: 'BANKER', round: ['BANKER'] },
    { tile: 'Bầu Cua', ready: 'NAI', round: ['NAI'] },
    { tile: 'RỒNG HỔ', ready: 'HÒA', round: ['HÒA'] },
    { tile: 'Div Izur Iri Ve', ready: 'LABO vàng', round: ['LABO vàng'] },
    { tile: 'Sicbo', ready: 'TÀI', round: ['TÀI'] },
    { tile: 'Xóc Dĩa', ready: 'Phòng 1', round: ['Phòng 1', 'CHẴN'] },
  ].map(table => ({ ...table, told: 'Đã đặt', leave: ['Quay lại'] })),
  { tile: 'Cao Thấp', ready: 'PLAY', round: ['PLAY'], told: 'Lá ', leave: ['Đóng'] },
  {
    tile: 'Lô Đề',
    ready: 'Lô',
    round: ['Lô', '05', ['Tiền cược', '10000'], 'ĐẶT CƯỢC', 'XÁC NHẬN'],
    told: 'ĐẶT CỬA THÀNH CÔNG',
    leave: ['Quay lại'],
  },
])
