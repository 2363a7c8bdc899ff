import { raisedIcon } from '../kit/icon'
import { bowl, plate, plateCoin } from './bowl'
import { card } from './cards'
import { chip } from './chips'
import { coin } from './coin'
import { die } from './dice'
import { dragonMedal } from './dragonMedal'
import type { Suit } from './suits'
import type { Tile } from './tile'
import { gourd, lotteryBall } from './toys'

/** The tiles of the games in the lobby. */
export const games: Record<string, Tile> = {
  taixiu: {
    name: 'Tài Xỉu',
    colours: ['#ff8a5c', '#d42b3d', '#6d0d2c'],
    picture: into => {
      die(into, 1, -34, 10, 62, -0.22)
      die(into, 6, 36, 16, 62, 0.2)
      die(into, 4, 2, -34, 62, 0.05)
    },
  },
  md5: {
    name: 'Tài Xỉu MD5',
    colours: ['#c89bff', '#7a3be0', '#2d1070'],
    picture: into => {
      die(into, 5, -34, -4, 70, -0.2)
      raisedIcon(into, 'shield', 34, 12, 92)
    },
  },
  haitac: {
    name: 'Hải Tặc',
    colours: ['#5fe0e6', '#13839f', '#073656'],
    picture: into => {
      raisedIcon(into, 'crossed-swords', 0, -4, 132)
      raisedIcon(into, 'skull', 0, 4, 92)
      coin(into, -56, 44, 36)
      coin(into, 58, 40, 44)
    },
  },
  natra: {
    name: 'Na Tra',
    colours: ['#ffb45c', '#ea4a22', '#7a1020'],
    picture: into => {
      raisedIcon(into, 'fire', 0, -10, 140)
      raisedIcon(into, 'lotus', 0, 26, 88)
    },
  },
  thuycung: {
    name: 'Thủy Cung',
    colours: ['#7fd9ff', '#2273e0', '#0b2a80'],
    picture: into => {
      raisedIcon(into, 'coral', 44, 26, 76)
      raisedIcon(into, 'bubbles', -50, -32, 54, { alpha: 0.9 })
      raisedIcon(into, 'tropical-fish', -8, 4, 112)
    },
  },
  thantai: {
    name: 'Thần Tài',
    colours: ['#ffd667', '#e0682a', '#7c1a1c'],
    picture: into => {
      raisedIcon(into, 'red-envelope', 40, -6, 88, { turn: 0.22 })
      raisedIcon(into, 'money-bag', -16, 4, 112)
      coin(into, 46, 44, 48)
    },
  },
  ruvadiru: {
    name: 'Ruvadiru',
    colours: ['#b6e36a', '#3c8f3f', '#10432f'],
    picture: into => dragonMedal(into, 0, 0),
  },
  kimcuong: {
    name: 'Kim Cương',
    colours: ['#a6e8ff', '#4a63f0', '#22157c'],
    picture: into => {
      raisedIcon(into, 'gem-stone', 0, 2, 128)
      raisedIcon(into, 'sparkles', 50, -36, 50)
    },
  },
  rongho: {
    name: 'RỒNG HỔ',
    colours: ['#8df0c4', '#16876e', '#0a3b45'],
    picture: into => {
      raisedIcon(into, 'dragon-face', -33, -10, 98, { flip: true })
      raisedIcon(into, 'tiger-face', 34, 20, 88)
    },
  },
  xocdia: {
    name: 'Xóc Dĩa',
    colours: ['#ffd08a', '#c9692a', '#5d1f1a'],
    picture: into => {
      bowl(into, 20, -30, 128, 0.42)
      plate(into, 0, 36.5, 148)
      plateCoin(into, -28, 29, true)
      plateCoin(into, 30, 27, true)
      plateCoin(into, 4, 20, false)
      plateCoin(into, 0, 38, false)
    },
  },
  sicbo: {
    name: 'Sicbo',
    colours: ['#86e6ff', '#1f78c9', '#0c2a6b'],
    picture: into => {
      die(into, 3, -36, -12, 70, -0.25)
      die(into, 5, 34, 8, 78, 0.16)
    },
  },
  baccarat: {
    name: 'Baccarat',
    colours: ['#9fb4ff', '#3a48c4', '#171a66'],
    picture: into => {
      card(into, '9', 'hearts', -26, 0, 116, -0.18)
      card(into, 'K', 'spades', 28, 4, 116, 0.14)
    },
  },
  baucua: {
    name: 'Bầu Cua',
    colours: ['#ffe07a', '#e58a1f', '#7c3310'],
    picture: into => {
      gourd(into, -38, -10, 104, -0.15)
      raisedIcon(into, 'crab', 32, 16, 100)
    },
  },
  bacay: {
    name: 'BA CÂY',
    colours: ['#ff9fae', '#c9304f', '#560d32'],
    picture: into => {
      card(into, '9', 'diamonds', -38, 6, 106, -0.26)
      card(into, 'A', 'diamonds', 0, -2, 106)
      card(into, '8', 'hearts', 38, 6, 106, 0.26)
    },
  },
  poker: {
    name: 'TEXAS POKER',
    colours: ['#8ce8a8', '#1b8a5a', '#083b37'],
    picture: into => {
      card(into, 'A', 'spades', -22, -6, 114, -0.16)
      card(into, 'A', 'hearts', 26, -2, 114, 0.14)
      chip(into, '5K', -46, 46, 52)
      chip(into, '100K', 2, 54, 52)
    },
  },
  tlmn: {
    name: 'TIẾN LÊN MN',
    colours: ['#ffc26b', '#e0602a', '#6d1a1e'],
    picture: into => {
      const suits: Suit[] = ['spades', 'clubs', 'diamonds', 'hearts', 'hearts']
      for (const [i, rank] of (['3', '5', '7', '10', '2'] as const).entries())
        card(into, rank, suits[i]!, -42 + i * 21, 4 + Math.abs(i - 2) * 5, 98, (i - 2) * 0.15)
    },
  },
  maubinh: {
    name: 'MẬU BINH',
    colours: ['#c7a5ff', '#6a3ad8', '#26105f'],
    picture: into => {
      for (const [i, rank] of (['10', 'J', 'Q', 'K', 'A'] as const).entries())
        card(into, rank, 'spades', -40 + i * 20, 12 + Math.abs(i - 2) * 5, 92, (i - 2) * 0.15)
      raisedIcon(into, 'crown', 0, -50, 58)
    },
  },
  lode: {
    name: 'Lô Đề',
    colours: ['#8ff0e0', '#1a9aa0', '#0a3f5c'],
    picture: into => {
      lotteryBall(into, '68', -38, -14, 78, '#ef4b3c')
      lotteryBall(into, '39', 36, -20, 70, '#ffb32e')
      lotteryBall(into, '79', 4, 32, 82, '#4a6cff')
    },
  },
  banca: {
    name: 'Bắn Cá',
    colours: ['#7ff0ff', '#1596d0', '#0a2f7d'],
    picture: into => {
      raisedIcon(into, 'bubbles', -54, -34, 48, { alpha: 0.85 })
      raisedIcon(into, 'shark', -4, 2, 122)
      raisedIcon(into, 'bullseye', 46, 32, 62)
    },
  },
  minipoker: {
    name: 'Mini Poker',
    colours: ['#ffb3c9', '#d63a78', '#5d0f4a'],
    picture: into => {
      card(into, 'Q', 'hearts', -30, 4, 108, -0.2)
      raisedIcon(into, 'slot-machine', 30, 14, 86)
    },
  },
}
