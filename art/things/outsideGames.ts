import { raisedIcon } from '../kit/icon'
import { card } from './cards'
import { chip } from './chips'
import { coin } from './coin'
import { die } from './dice'
import type { Tile } from './tile'

/** Games of other makers, by the names that the client uses. */
export const outsideGames: Record<string, Tile> = {
  live: {
    name: 'Live Casino',
    colours: ['#ff9fae', '#b8244a', '#4a0a2c'],
    picture: into => {
      raisedIcon(into, 'television', 0, 2, 128)
      card(into, 'A', 'hearts', 0, 6, 60, 0.1)
      chip(into, '100K', 48, 46, 48)
    },
  },
  sports: {
    name: 'Thể Thao',
    colours: ['#a8f08a', '#2f9a44', '#0c3f2a'],
    picture: into => {
      raisedIcon(into, 'trophy', 22, -10, 104)
      raisedIcon(into, 'soccer-ball', -28, 26, 82)
    },
  },
  dealers: {
    name: 'Casino Châu Á',
    colours: ['#ffd667', '#c9602a', '#5c1a1c'],
    picture: into => {
      raisedIcon(into, 'red-paper-lantern', -40, -22, 78)
      card(into, '9', 'spades', 18, 2, 104, 0.14)
      chip(into, '1M', -28, 46, 50)
    },
  },
  phom: {
    name: 'Tiến Lên',
    colours: ['#ffc26b', '#e0602a', '#6d1a1e'],
    picture: into => {
      card(into, '3', 'spades', -30, 4, 102, -0.24)
      card(into, '2', 'hearts', 26, 2, 108, 0.16)
    },
  },
  maubinh: {
    name: 'Mậu Binh',
    colours: ['#c7a5ff', '#6a3ad8', '#26105f'],
    picture: into => {
      card(into, 'J', 'clubs', -32, 8, 100, -0.22)
      card(into, 'Q', 'clubs', 2, 0, 104)
      card(into, 'K', 'clubs', 36, 8, 100, 0.22)
    },
  },
  poker: {
    name: 'Poker',
    colours: ['#8ce8a8', '#1b8a5a', '#083b37'],
    picture: into => {
      card(into, 'K', 'hearts', -18, -6, 112, -0.12)
      chip(into, '10K', 40, 34, 58)
    },
  },
  lieng: {
    name: 'Liêng',
    colours: ['#9fe8ff', '#1b7fb8', '#0b3158'],
    picture: into => {
      card(into, 'Q', 'diamonds', -34, 4, 102, -0.22)
      card(into, 'K', 'diamonds', 0, -4, 104)
      card(into, 'A', 'diamonds', 34, 4, 102, 0.22)
    },
  },
  blackjack: {
    name: 'Blackjack',
    colours: ['#a8b0ff', '#3b3fa8', '#15174c'],
    picture: into => {
      card(into, 'A', 'spades', -24, 0, 114, -0.16)
      card(into, 'J', 'spades', 28, 2, 114, 0.14)
    },
  },
  xito: {
    name: 'Xì Tố',
    colours: ['#ffb08a', '#b8303c', '#4f0d2a'],
    picture: into => {
      card(into, '10', 'hearts', -26, 0, 106, -0.18)
      chip(into, '500K', 34, -16, 54)
      chip(into, '50K', 26, 34, 54)
    },
  },
  catte: {
    name: 'Cát Tê',
    colours: ['#ffe07a', '#c98a1a', '#6a330c'],
    picture: into => {
      card(into, '6', 'clubs', -26, 2, 108, -0.18)
      raisedIcon(into, 'joker', 34, 8, 84)
    },
  },
  baccarat: {
    name: 'Baccarat',
    colours: ['#9fb4ff', '#3a48c4', '#171a66'],
    picture: into => {
      card(into, '8', 'hearts', -26, 0, 112, -0.18)
      card(into, 'A', 'clubs', 28, 4, 112, 0.14)
    },
  },
  xidach: {
    name: 'Xì Dách',
    colours: ['#8df0c4', '#16876e', '#0a3b45'],
    picture: into => {
      card(into, 'A', 'diamonds', -24, 2, 112, -0.16)
      card(into, '10', 'spades', 28, 2, 112, 0.16)
    },
  },
  sicbo: {
    name: 'Sicbo 100',
    colours: ['#86e6ff', '#1f78c9', '#0c2a6b'],
    picture: into => {
      die(into, 4, -32, 16, 66, -0.2)
      die(into, 6, 34, 18, 66, 0.2)
      die(into, 1, 0, -34, 66, 0.06)
    },
  },
  captain: {
    name: 'Kho Báu Biển',
    colours: ['#7fd9ff', '#2273e0', '#0b2a80'],
    picture: into => {
      raisedIcon(into, 'world-map', 0, -6, 124)
      raisedIcon(into, 'skull-and-crossbones', -8, -4, 62)
      coin(into, 46, 42, 48)
    },
  },
  aztec: {
    name: 'Kho Báu Aztec',
    colours: ['#b6e36a', '#3c8f3f', '#10432f'],
    picture: into => {
      raisedIcon(into, 'amphora', -8, 0, 118)
      raisedIcon(into, 'gem-stone', 42, 34, 62)
    },
  },
  qilin: {
    name: 'Kỳ Lân',
    colours: ['#ffc2e0', '#a843c9', '#3c1266'],
    picture: into => {
      raisedIcon(into, 'unicorn', 0, 0, 128)
      raisedIcon(into, 'sparkles', 48, -38, 48)
    },
  },
  fruit: {
    name: 'Trái Cây Vui',
    colours: ['#ffb3c9', '#e0489a', '#6b1259'],
    picture: into => {
      raisedIcon(into, 'watermelon', -26, 16, 88)
      raisedIcon(into, 'cherries', 30, -18, 84)
    },
  },
  fishing: {
    name: 'Bắn Cá Nhanh',
    colours: ['#7ff0ff', '#1596d0', '#0a2f7d'],
    picture: into => {
      raisedIcon(into, 'octopus', -14, 0, 112)
      raisedIcon(into, 'bullseye', 44, 34, 58)
    },
  },
}
