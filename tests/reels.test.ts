import { playGames } from './playGames'

/** Every game with reels has an entry here. */
playGames([
  ...[
    ['Hải Tặc', 'haitac'],
    ['Thủy Cung', 'vevuduve'],
    ['Na Tra', 'vovuv'],
    ['Thần Tài', 'thantai'],
    ['Ruvadiru', 'ruvadiru'],
  ].map(([tile = '', game = '']) => ({
    tile,
    force: { game, result: 'win' },
    ready: 'Quay',
    round: ['Quay'],
    told: 'Số dư',
    leave: ['Phòng', 'Thoát game'],
  })),
  { tile: 'Kim Cương', ready: 'Quay', round: ['Quay'], told: 'Số dư', leave: ['Đóng'] },
  { tile: 'Divaza Rado', ready: 'Quay', round: ['Quay'], told: 'Số dư', leave: ['Đóng'] },
  { tile: 'Mini Poker', ready: 'Quay', round: ['Quay'], told: 'Số dư', leave: ['Đóng'] },
])
