import type { AlertWish } from '../market/createAlerts'
import type { PastTrade } from '../trading/pastPositions'
import type { DeviceRecord } from './devices'

/** Somebody who can sign in. */
export type Account = {
  id: string
  username: string
  password: string
  email: string
  firstName: string
  lastName: string
  country: string
  city: string
  birthday: string
  /** Seconds since the epoch. */
  created: number
  /** Without them nobody asks for a second factor. */
  secondFactors?: {
    /** The secret that an authenticator app is given, 32 letters. */
    authenticator: string
    /** May be given in place of the app's code. */
    password: string
    masterKey: string
    /** The twelve letters with which a key begins its one-time passwords. It is then asked for first. */
    yubikey?: string
  }
  /** What has to be approved by e-mail: the first sign-in on a device, or every single one. */
  approves?: 'devices' | 'signIns'
  /** The e-mail address has yet to be confirmed. */
  isUnconfirmed?: boolean
  /** Those on which somebody is signed in already. */
  devices?: DeviceRecord[]
  /** What the account has done so far, oldest first. */
  past: Move[]
  /** What it has traded on margin in the last hours. */
  margin?: PastTrade[]
  /** Price alerts that wait. */
  alerts?: AlertWish[]
  /** Only with it there is an account at the futures venue. */
  futures?: {
    /** The side follows from what the position is to have come to by now. */
    trades: { daysAgo: number; symbol: string; size: number; aim: 'win' | 'lose' | 'reduce' }[]
    /** Each waits at a distance from the price, as a part of it. */
    orders: { distance: number; symbol: string; isBuy: boolean; size: number }[]
  }
}

/** A sum paid in, moved to the futures wallet or staked, or a sum of the pair's quote currency spent on or taken out of its base asset. */
export type Move = { daysAgo: number; amount: number } & (
  | { kind: 'deposit' | 'transfer'; asset: string }
  | { kind: 'buy' | 'sell'; pair: string }
  | { kind: 'stake'; strategy: string }
)

const DAY = 86_400

/** Made anew for every sandbox, so that changes to an account end with it. */
export const createDemoAccounts = (now: number): Account[] => [
  {
    id: 'AA24N84GMTRADER1',
    username: 'maya',
    password: 'sunny-market-42!',
    email: 'maya@example.com',
    firstName: 'Maya',
    lastName: 'Lindner',
    country: 'DE',
    city: 'Hamburg',
    birthday: '1990-05-14',
    created: Math.floor(now - 412 * DAY),
    devices: [
      {
        name: 'Maya’s iPhone',
        area: 'DE',
        last_login: Math.floor(now - 1.4 * DAY),
        ip_address: '203.0.113.24',
        user_agent: 'VeltraZim/1.0 iOS',
        type: 'mobile-zim-app',
      },
      {
        name: 'Pixel 9',
        area: 'AT',
        last_login: Math.floor(now - 23.7 * DAY),
        ip_address: '198.51.100.7',
        user_agent: 'Veltra/7.2 Android',
        type: 'mobile-retail-app',
      },
    ],
    past: [
      { daysAgo: 410, kind: 'deposit', asset: 'EUR', amount: 12_000 },
      { daysAgo: 409.4, kind: 'buy', pair: 'XBTEUR', amount: 4_000 },
      { daysAgo: 396.1, kind: 'buy', pair: 'ETHEUR', amount: 2_500 },
      { daysAgo: 340.7, kind: 'buy', pair: 'SOLEUR', amount: 900 },
      { daysAgo: 288.2, kind: 'buy', pair: 'ADAEUR', amount: 450 },
      { daysAgo: 231.5, kind: 'sell', pair: 'ETHEUR', amount: 600 },
      { daysAgo: 180.3, kind: 'deposit', asset: 'USD', amount: 8_000 },
      { daysAgo: 179.8, kind: 'buy', pair: 'XBTUSD', amount: 3_200 },
      { daysAgo: 150.4, kind: 'transfer', asset: 'USD', amount: 1_500 },
      { daysAgo: 150.3, kind: 'transfer', asset: 'XBT', amount: 0.002 },
      { daysAgo: 122.6, kind: 'buy', pair: 'XRPUSD', amount: 800 },
      { daysAgo: 95.9, kind: 'buy', pair: 'DOTUSD', amount: 350 },
      { daysAgo: 94.8, kind: 'stake', strategy: 'ESDOT-BONDED', amount: 20 },
      { daysAgo: 61.2, kind: 'buy', pair: 'USDTUSD', amount: 1_000 },
      { daysAgo: 60.4, kind: 'stake', strategy: 'ESUSDT-INSTANT', amount: 400 },
      { daysAgo: 33.4, kind: 'buy', pair: 'XDGEUR', amount: 240 },
      { daysAgo: 19.7, kind: 'sell', pair: 'XBTUSD', amount: 1_100 },
      { daysAgo: 8.1, kind: 'buy', pair: 'LINKUSD', amount: 420 },
      { daysAgo: 2.6, kind: 'buy', pair: 'ETHUSD', amount: 650 },
      { daysAgo: 0.5, kind: 'stake', strategy: 'ESDOT-BONDED', amount: 5 },
      { daysAgo: 0.3, kind: 'sell', pair: 'SOLEUR', amount: 150 },
    ],
    margin: [
      { hoursAgo: 6.2, pair: 'ETHUSD', volume: '0.8', isGain: true },
      { hoursAgo: 5.5, pair: 'SOLUSD', volume: '9', isGain: false },
      { hoursAgo: 4.1, pair: 'XRPUSD', volume: '400', isGain: true, closedHoursAgo: 1.4 },
      { hoursAgo: 3.3, pair: 'ETHEUR', volume: '0.3', isGain: false, closedHoursAgo: 0.6 },
    ],
    alerts: [
      { market: 'ETH/USD', distance: 0.25 },
      { market: 'PF_XBTUSD', distance: 0.15 },
      { market: 'BTC/USD', distance: -0.2 },
      { market: 'BTC/USD', distance: 0.2 },
    ],
    futures: {
      trades: [
        { daysAgo: 64.1, symbol: 'PF_XBTUSD', size: 0.04, aim: 'win' },
        { daysAgo: 41.8, symbol: 'PF_ETHUSD', size: 0.8, aim: 'lose' },
        { daysAgo: 12.5, symbol: 'PF_ETHUSD', size: 0.3, aim: 'reduce' },
        { daysAgo: 0.2, symbol: 'PF_SOLUSD', size: 6, aim: 'win' },
      ],
      orders: [{ distance: -0.2, symbol: 'PF_XBTUSD', isBuy: true, size: 0.02 }],
    },
  },
  {
    id: 'AA51K27QNTRADER2',
    username: 'noah',
    password: 'quiet-harbour-17!',
    email: 'noah@example.com',
    firstName: 'Noah',
    lastName: 'Bennett',
    country: 'GB',
    city: 'Leeds',
    birthday: '1996-11-02',
    created: Math.floor(now - 9 * DAY),
    secondFactors: {
      authenticator: 'QKZ6WV3MHT5ARNDX2LCJ7PUEF4YBSGIO',
      password: 'lantern-oak-58',
      masterKey: 'north-wind-91-harbour',
    },
    past: [{ daysAgo: 8, kind: 'deposit', asset: 'GBP', amount: 500 }],
  },
  {
    id: 'AA73P61XWTRADER3',
    username: 'lena',
    password: 'silver-river-63!',
    email: 'lena@example.com',
    firstName: 'Lena',
    lastName: 'Moreau',
    country: 'FR',
    city: 'Lyon',
    birthday: '1988-02-21',
    created: Math.floor(now - 71 * DAY),
    approves: 'devices',
    past: [
      { daysAgo: 70, kind: 'deposit', asset: 'EUR', amount: 2_000 },
      { daysAgo: 69.8, kind: 'buy', pair: 'XBTEUR', amount: 900 },
    ],
  },
  {
    id: 'AA19C84RTTRADER4',
    username: 'tomas',
    password: 'amber-valley-29!',
    email: 'tomas@example.com',
    firstName: 'Tomas',
    lastName: 'Ferrer',
    country: 'ES',
    city: 'Valencia',
    birthday: '1982-07-30',
    created: Math.floor(now - 33 * DAY),
    approves: 'signIns',
    past: [{ daysAgo: 32, kind: 'deposit', asset: 'EUR', amount: 750 }],
  },
  {
    id: 'AA62H48YKTRADER5',
    username: 'ida',
    password: 'copper-forest-74!',
    email: 'ida@example.com',
    firstName: 'Ida',
    lastName: 'Nyberg',
    country: 'SE',
    city: 'Uppsala',
    birthday: '1979-09-12',
    created: Math.floor(now - 640 * DAY),
    secondFactors: {
      authenticator: 'M3XHD6QZT2WKYB5RNVUC7JPLEA4SGOIF',
      password: 'paper-boat-36',
      masterKey: 'old-mill-27-valley',
      yubikey: 'cccccbhuinjd',
    },
    past: [{ daysAgo: 630, kind: 'deposit', asset: 'EUR', amount: 1_500 }],
  },
  {
    id: 'AA45D13ZPTRADER6',
    username: 'grace',
    password: 'maple-harvest-26!',
    email: 'grace@example.com',
    firstName: 'Grace',
    lastName: 'Okafor',
    country: 'US',
    city: 'Denver',
    birthday: '1985-01-19',
    created: Math.floor(now - 210 * DAY),
    past: [
      { daysAgo: 205, kind: 'deposit', asset: 'USD', amount: 6_000 },
      { daysAgo: 204.6, kind: 'buy', pair: 'XBTUSD', amount: 2_000 },
    ],
  },
  {
    id: 'AA81R56CLTRADER7',
    username: 'remy',
    password: 'golden-canyon-51!',
    email: 'remy@example.com',
    firstName: 'Remy',
    lastName: 'Tremblay',
    country: 'CA',
    city: 'Montreal',
    birthday: '1992-09-08',
    created: Math.floor(now - 160 * DAY),
    past: [
      { daysAgo: 158, kind: 'deposit', asset: 'CAD', amount: 4_000 },
      { daysAgo: 157.2, kind: 'buy', pair: 'XBTCAD', amount: 1_200 },
    ],
  },
]
