type Mood = {
  /** How much of the whole market's moves the price follows. */
  beta: number
  /** Daily volatility of its own. */
  own: number
  /** The part of its value that secures margin trading. */
  collateral: number
}

const MOODS = {
  dollar: { beta: 0, own: 0, collateral: 1 },
  fiat: { beta: 0, own: 0.003, collateral: 1 },
  stable: { beta: 0, own: 0.0002, collateral: 0.98 },
  major: { beta: 1, own: 0.008, collateral: 0.95 },
  alt: { beta: 1.2, own: 0.02, collateral: 0.8 },
  small: { beta: 1.3, own: 0.035, collateral: 0 },
} satisfies Record<string, Mood>

export type ListedAsset = {
  /** The exchange's own code, such as "XBT". */
  code: string
  name: string
  mood: Mood
  isFiat: boolean
  /** The price in US dollars that the simulation moves around. */
  usd: number
  /** Millions of US dollars traded a day, over all markets of the asset. */
  turnover: number
  color: string
  /** The assets in which this one is priced. */
  quotes: string[]
}

type Row = [
  code: string,
  name: string,
  mood: keyof typeof MOODS,
  usd: number,
  turnover: number,
  color: string,
  quotes: string,
]

const WIDE = 'USD EUR GBP CAD AUD JPY CHF USDT USDC'
const BROAD = 'USD EUR GBP USDT USDC XBT ETH'
const COMMON = 'USD EUR GBP USDT XBT'
const BASIC = 'USD EUR'

/** Coins by falling market value, then currencies. */
const ROWS: Row[] = [
  ['XBT', 'Bitcoin', 'major', 91_450, 940, '#F7931A', `${WIDE} DAI`],
  ['ETH', 'Ethereum', 'major', 3_085, 520, '#627EEA', `${WIDE} XBT DAI`],
  ['USDT', 'Tether USD', 'stable', 1.0002, 310, '#26A17B', 'USD EUR GBP CAD AUD CHF JPY'],
  ['USDC', 'USD Coin', 'stable', 0.9999, 190, '#2775CA', 'USD EUR GBP CAD AUD USDT'],
  ['SOL', 'Solana', 'major', 134.2, 235, '#9945FF', BROAD],
  ['XRP', 'Ripple', 'major', 2.036, 210, '#23292F', `${BROAD} CAD AUD`],
  ['XDG', 'Dogecoin', 'alt', 0.1392, 64, '#C2A633', COMMON],
  ['ADA', 'Cardano', 'alt', 0.4128, 38, '#0033AD', `${COMMON} ETH`],
  ['TRX', 'TRON', 'major', 0.2805, 16, '#FF060A', `${BASIC} XBT USDT`],
  ['LINK', 'Chainlink', 'alt', 13.72, 34, '#375BD2', `${COMMON} ETH`],
  ['AVAX', 'Avalanche', 'alt', 13.28, 21, '#E84142', `${BASIC} USDT XBT`],
  ['XLM', 'Stellar', 'alt', 0.2407, 18, '#14B6E7', `${BASIC} GBP XBT`],
  ['DOT', 'Polkadot', 'alt', 2.081, 17, '#E6007A', `${COMMON} ETH`],
  ['LTC', 'Litecoin', 'alt', 81.6, 42, '#345D9D', `${COMMON} ETH`],
  ['BCH', 'Bitcoin Cash', 'alt', 568.4, 24, '#0AC18E', COMMON],
  ['XMR', 'Monero', 'alt', 401.7, 31, '#FF6600', 'USD EUR USDT XBT'],
  ['ZEC', 'Zcash', 'small', 412.5, 47, '#F4B728', 'USD EUR XBT'],
  ['ETC', 'Ethereum Classic', 'alt', 13.05, 5.2, '#328332', 'USD EUR XBT ETH'],
  ['DAI', 'Dai', 'stable', 0.9998, 6, '#F5AC37', 'USD EUR USDT'],
  ['UNI', 'Uniswap', 'alt', 5.48, 9.4, '#FF007A', 'USD EUR XBT'],
  ['AAVE', 'Aave', 'alt', 188.3, 12, '#B6509E', 'USD EUR GBP XBT'],
  ['ATOM', 'Cosmos', 'alt', 2.214, 6.1, '#5064FB', 'USD EUR USDT XBT'],
  ['ALGO', 'Algorand', 'alt', 0.1283, 5.5, '#49C8A8', 'USD EUR XBT'],
  ['NEAR', 'NEAR Protocol', 'alt', 1.684, 7.3, '#00C08B', `${BASIC} USDT`],
  ['SUI', 'Sui', 'small', 1.593, 33, '#4DA2FF', `${BASIC} USDT`],
  ['APT', 'Aptos', 'small', 1.702, 4.8, '#2DD8A3', BASIC],
  ['ARB', 'Arbitrum', 'small', 0.2064, 5.9, '#28A0F0', BASIC],
  ['OP', 'Optimism', 'small', 0.3078, 4.1, '#FF0420', BASIC],
  ['POL', 'Polygon', 'alt', 0.1203, 6.8, '#8247E5', BASIC],
  ['FIL', 'Filecoin', 'alt', 1.421, 4.6, '#0090FF', `${BASIC} XBT`],
  ['INJ', 'Injective', 'small', 5.36, 3.9, '#00A3FF', BASIC],
  ['TIA', 'Celestia', 'small', 0.5834, 3.2, '#7B2BF9', BASIC],
  ['GRT', 'The Graph', 'alt', 0.04312, 2.1, '#6747ED', BASIC],
  ['MKR', 'Maker', 'alt', 1_486, 2.6, '#1AAB9B', BASIC],
  ['LDO', 'Lido DAO', 'small', 0.6127, 2.2, '#F69988', BASIC],
  ['CRV', 'Curve', 'small', 0.3859, 4.3, '#A5A4CE', BASIC],
  ['SNX', 'Synthetix', 'small', 0.4872, 1.4, '#00D1FF', BASIC],
  ['COMP', 'Compound', 'alt', 30.14, 1.1, '#00D395', BASIC],
  ['MLN', 'Enzyme Finance', 'small', 6.24, 0.4, '#0B1529', BASIC],
  ['REP', 'Augur', 'small', 1.043, 0.3, '#553580', BASIC],
  ['BAT', 'Basic Attention Token', 'alt', 0.2336, 1.3, '#FF5000', BASIC],
  ['MANA', 'Decentraland', 'small', 0.1447, 1.2, '#FF2D55', BASIC],
  ['SAND', 'The Sandbox', 'small', 0.1312, 1.5, '#00ADEF', BASIC],
  ['AXS', 'Axie Infinity', 'small', 0.9061, 0.9, '#0055D5', BASIC],
  ['IMX', 'Immutable', 'small', 0.2568, 1.1, '#17B5CB', BASIC],
  ['KSM', 'Kusama', 'small', 7.93, 0.8, '#E8026D', `${BASIC} XBT`],
  ['FLOW', 'Flow', 'small', 0.2215, 0.7, '#00EF8B', BASIC],
  ['ENJ', 'Enjin Coin', 'small', 0.02873, 0.4, '#7866D5', BASIC],
  ['SHIB', 'Shiba Inu', 'small', 0.00000812, 8.9, '#FFA409', `${BASIC} USDT`],
  ['PEPE', 'Pepe', 'small', 0.00000441, 14, '#4C9641', `${BASIC} USDT`],
  ['BONK', 'Bonk', 'small', 0.00000923, 5.1, '#F8A21C', BASIC],
  ['WIF', 'dogwifhat', 'small', 0.3746, 4.9, '#B58B67', BASIC],
  ['TAO', 'Bittensor', 'small', 287.6, 11, '#2E2E2E', BASIC],
  ['USD', 'US Dollar', 'dollar', 1, 0, '#5B8C5A', 'CAD JPY CHF'],
  ['EUR', 'Euro', 'fiat', 1.171, 60, '#2B65EC', 'USD GBP CAD JPY CHF AUD'],
  ['GBP', 'Pound Sterling', 'fiat', 1.338, 22, '#8B5FBF', 'USD'],
  ['CAD', 'Canadian Dollar', 'fiat', 0.7262, 9, '#D1495B', ''],
  ['JPY', 'Japanese Yen', 'fiat', 0.00641, 8, '#BC4749', ''],
  ['CHF', 'Swiss Franc', 'fiat', 1.2584, 5, '#E63946', ''],
  ['AUD', 'Australian Dollar', 'fiat', 0.6617, 7, '#2A9D8F', 'USD'],
]

export const ASSETS: ListedAsset[] = ROWS.map(([code, name, mood, usd, turnover, color, quotes]) => ({
  code,
  name,
  mood: MOODS[mood],
  isFiat: mood === 'fiat' || mood === 'dollar',
  usd,
  turnover,
  color,
  quotes: quotes.split(' ').filter(Boolean),
}))

/** Codes under which users and the version-2 feeds know an asset, where they differ from the exchange's own. */
const COMMON_CODES: Record<string, string> = { XBT: 'BTC', XDG: 'DOGE' }

export const commonCode = (code: string): string => COMMON_CODES[code] ?? code
