/*
 * Turns the chosen market and view settings into the flat record that the chart page reads.
 * describeMarket settles whether a future or a spot pair is shown, with its symbol, API address
 * and description; createPageRecord adds the view, the colours and the request headers.
 * Description, colours and headers are stored as JSON strings, so a reader has to parse them. The
 * headers are those of the moment, and a record kept for long does not follow later changes.
 */
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { internalApiService } from '@veltra/app-shared/internalApiService'
import type { ThemeName } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { ChartType } from '@veltra/market-data/assetPairDetails'
import type { PageColors, PageRecord } from './page/PageRecord'

const { green, grey, purple, red } = color

/**
 * Every theme needs an entry, or this does not compile. The backgrounds are fully transparent, so
 * whatever lies behind the chart shows through.
 */
const COLORS: Readonly<Record<ThemeName, PageColors>> = {
  dark: {
    background: 'rgba(0,0,0,0)',
    grid: grey['opacity-16'],
    label: grey[500],
    line: purple[400],
    negative: red[400],
    positive: green[200],
  },
  light: {
    background: 'rgba(0,0,0,0)',
    grid: grey['opacity-16'],
    label: grey[600],
    line: grey[1200],
    negative: red[400],
    positive: green[300],
  },
}

/** What all symbols have in common. */
const SYMBOL = { session: '24x7', exchange: '' } as const

/**
 * The zone of the user's device, asked for anew with each description.
 */
const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone

/** Without the marks of staked and held assets: each is a dot and a letter. */
export const normalizeAssetPairName = (name: string) => name.replace(/\..?/g, '')

/** A spot market as charts describe it. Some come without decimals. */
export const resolveSymbol = ({
  name,
  websockets_name = name,
  pair_decimals,
}: Pick<AssetPair, 'name' | 'websockets_name' | 'pair_decimals'>) => {
  // The short name is for display, while full_name and ticker keep the websocket name: ETH2.SUSD
  // becomes ETH2USD, with ETH2.S/USD as its ticker. Two decimals make a pricescale of 100, that is
  // steps of 0.01. Missing decimals count as two, but 0 stays 0 and gives 1.
  const symbol = normalizeAssetPairName(name)
  return {
    name: symbol,
    full_name: websockets_name,
    description: `${symbol} (${websockets_name})`,
    ticker: websockets_name,
    type: 'spot',
    ...SYMBOL,
    listed_exchange: '',
    timezone: getTimeZone(),
    pricescale: 10 ** (pair_decimals ?? 2),
    minmov: 1,
    supported_resolutions: ['1', '5', '15', '30', '60', '240', '1D', '1W'],
    has_intraday: true,
    intraday_multipliers: ['1', '5', '15', '30', '60', '240', '1440', '10080'],
    visible_plots_set: 'ohlcv',
    volume_precision: 2,
  }
}

type Instrument = { symbol: string; marketDescription?: string; priceDecimals?: number }

/**
 * Unlike a spot pair, a future without decimals is taken to have whole prices, so its pricescale
 * is 1. A missing description disappears when the result becomes JSON.
 */
const resolveInstrument = ({ symbol, marketDescription, priceDecimals = 0 }: Instrument) => ({
  name: symbol,
  full_name: symbol,
  description: marketDescription,
  ticker: symbol,
  type: 'futures',
  ...SYMBOL,
  listed_exchange: '',
  timezone: getTimeZone(),
  minmov: 1,
  has_intraday: true,
  supported_resolutions: ['1', '5', '15', '30', '60', '240', '720', 'D', 'W'],
  intraday_multipliers: ['1', '5', '15', '30', '60', '240', '720'],
  pricescale: 10 ** priceDecimals,
  visible_plots_set: 'ohlcv',
  volume_precision: 2,
})

/**
 * Pair and instrument may both be absent, for instance before a market is known; the record is
 * then empty.
 */
export type ChartedMarket = {
  pair?: AssetPair
  /** Wins over the pair. */
  instrument?: Instrument
  /** Minutes of a bar. */
  interval: number
  chartType: ChartType
  decimalSeparator: string
  theme: ThemeName
}

const describeMarket = ({ pair, instrument }: ChartedMarket) => {
  // Checked before the pair, so a future is shown as such even when a spot pair comes along with
  // it.
  if (instrument) {
    // Put in capitals before resolving, so that the name and ticker in the description match the
    // record's symbol.
    const symbol = instrument.symbol.toUpperCase()
    const resolved = resolveInstrument({ ...instrument, symbol })
    return { symbol, apiURL: buildConfig.VELTRA_FUTURES_URL, resolved, isFutures: true }
  }
  // Tells createPageRecord that there is nothing to chart.
  if (!pair) return undefined
  return {
    symbol: normalizeAssetPairName(pair.name),
    apiURL: `${buildConfig.VELTRA_IAPI_URL}/api/internal`,
    resolved: resolveSymbol(pair),
    isFutures: false,
  }
}

/** What the chart page needs to know; nothing at all without a market. */
export const createPageRecord = (market: ChartedMarket): PageRecord | Record<string, never> => {
  const described = describeMarket(market)
  // Returns before the headers are asked for, and gives an empty object rather than undefined, so
  // callers can spread or serialize the result either way.
  if (!described) return {}
  const { symbol, apiURL, resolved, isFutures } = described
  const { interval, chartType, decimalSeparator, theme } = market
  return {
    symbol,
    resolution: interval,
    apiURL,
    locale: 'en',
    headers: JSON.stringify(internalApiService.getRequestHeaders()),
    resolvedSymbol: JSON.stringify(resolved),
    chartType,
    colors: JSON.stringify(COLORS[theme]),
    htmlBackground: 'rgba(0,0,0,0)',
    decimalSeparator,
    theme,
    isFutures,
  }
}
