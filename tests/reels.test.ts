import { cardsFrom } from '#games/mini/kit/cards'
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
  ...[
    { tile: 'Kim Cương', force: { game: '777', result: [2, 2, 2, 3, 4, 5, 4, 5, 6] } },
    { tile: 'Divaza Rado', force: { game: 'tq', result: { grid: [1, 1, 1, 2, 3, 4, 5, 4, 2], kernel: [6, 7] } } },
    { tile: 'Mini Poker', force: { game: 'minipoker', result: cardsFrom('Jh Js 9c Kd 2h') } },
  ].map(game => ({ ...game, ready: 'Quay', round: ['Quay'], told: 'Số dư', leave: ['Đóng'] })),
])
