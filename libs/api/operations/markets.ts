import { CsrfContextId } from '../CsrfContextId'
import type {
  AlertId,
  AlertsPage,
  AlertsQuery,
  MarketAlertTrigger,
  MarketAlertTriggerLog,
  NewMarketAlertTrigger,
} from './alertRecords'
import type { Asset, AssetClass, AssetPair, Candle, MarketCap, PairTicker, UserPair } from './marketRecords'
import { anyQuery, operationsOf, outlivesSession, shape } from './operationsOf'

const publicOperation = operationsOf('markets', outlivesSession)
/** Of the user's own markets and alerts. */
const operation = operationsOf('markets')

export const getAllAssets = publicOperation('getAllAssets', 'GET /markets/all/assets')
export const getAllMarketCharts = publicOperation(
  'getAllMarketCharts',
  'GET /markets/all/market-charts',
  anyQuery,
)
export const getAllMarketPrices = publicOperation('getAllMarketPrices', 'GET /markets/all/market-prices')
export const getAllQuoteAssets = publicOperation('getAllQuoteAssets', 'GET /markets/all/quote-assets')

export const getAssetInfo = publicOperation('getAssetInfo', 'GET /markets/assets', {
  query: shape<{ asset_class?: AssetClass }>,
  result: shape<Asset[]>,
  lists: { '': ['asset', 'name'] },
})
export const getAssetInfoCacheKeys = getAssetInfo.cacheKeys
export const getAssetVolumesWindow = publicOperation(
  'getAssetVolumesWindow',
  'GET /markets/assets/volumes/window',
  {
    query: shape<{ timeframe: number }>,
    result: shape<{ items?: Record<string, unknown> }>,
  },
)
export const getAssetsRates = publicOperation('getAssetsRates', 'GET /markets/assets/rates')
export const getAssetsRatesHistory = publicOperation(
  'getAssetsRatesHistory',
  'GET /markets/assets/rates/history',
)
export const getAssetsRatesHistoryCacheKeys = getAssetsRatesHistory.cacheKeys
export const getUserAssetInfo = operation('getUserAssetInfo', 'GET /markets/assets/user')

export const getExchangePairsRates = publicOperation('getExchangePairsRates', 'GET /markets/exchange-rates')
export const getExchangePairsRatesHistory = publicOperation(
  'getExchangePairsRatesHistory',
  'GET /markets/exchange-rates/history',
  anyQuery,
)
export const getMarketCap = publicOperation('getMarketCap', 'GET /markets/market-cap', {
  query: shape<{ sort_by?: 'market_cap'; sort_order?: 'ascending' | 'descending'; tradable?: boolean }>,
  result: shape<{ data: Record<string, MarketCap>; global?: unknown }>,
})
export const getMarketDataToken = operation('getMarketDataToken', 'GET /markets/equities/token', {
  result: shape<{ token: string }>,
})
export const getMarketStatus = publicOperation('getMarketStatus', 'GET /markets/status')

export const getPairs = publicOperation('getPairs', 'GET /markets', {
  query: shape<{ base_asset_class?: AssetClass; geo_restrict?: boolean }>,
  result: shape<AssetPair[]>,
  lists: { '': ['name', 'base_asset', 'quote_asset'] },
})
export const getUserPairs = operation('getUserPairs', 'GET /markets/user', {
  result: shape<UserPair[]>,
  lists: { '': ['name'] },
})
/** By common base and quote name: "BTC/USD". */
export const getPairTickers = publicOperation('getPairTickers', 'GET /markets/tickers', {
  query: shape<{ preferred_asset_name?: 'new' }>,
  result: shape<{ data?: Record<string, PairTicker> }>,
})
export const getPairVolumesWindow = publicOperation(
  'getPairVolumesWindow',
  'GET /markets/pairs/volumes/window',
  {
    /** Minutes. */
    query: shape<{ timeframe: number }>,
    result: shape<{ items?: Record<string, { volume_quote?: string }> }>,
  },
)
export const getPairsVolatility = publicOperation('getPairsVolatility', 'GET /markets/volatility', {
  /** Seconds. */
  query: shape<{ since: string; interval: number; lookback: number }>,
  result: shape<{ data?: Record<string, { volatility?: number[] }> }>,
})

export const getPairOrderBook = publicOperation('getPairOrderBook', 'GET /markets/{pair}/orderbook')
export const getPairSpreads = publicOperation('getPairSpreads', 'GET /markets/{pair}/spreads')
export const getPairTicker = publicOperation('getPairTicker', 'GET /markets/{pair}/ticker')
export const getPairTickHistory = publicOperation(
  'getPairTickHistory',
  'GET /markets/{pair}/ticker/history',
  {
    /** Minutes for a candle, and how many of them. */
    query: shape<{ interval: number; count: number }>,
    /** Oldest first. */
    result: shape<{ data?: Candle[] }>,
    lists: { data: ['close'] },
  },
)
export const getPairTradeCount = publicOperation('getPairTradeCount', 'GET /markets/{pair}/trade-count')
export const getPairVolatility = publicOperation('getPairVolatility', 'GET /markets/{pair}/volatility')
export const getPairVolumes = publicOperation('getPairVolumes', 'GET /markets/{pair}/volumes')
export const getTakerVolume = publicOperation('getTakerVolume', 'GET /markets/{pair}/takervolume')

export const getMarketAlertTriggers = operation('getMarketAlertTriggers', 'GET /markets/triggers/alerts', {
  query: shape<AlertsQuery>,
  result: shape<AlertsPage<MarketAlertTrigger>>,
  lists: { items: ['id', 'condition.left', 'condition.right'] },
})
export const getMarketAlertTriggerLogs = operation(
  'getMarketAlertTriggerLogs',
  'GET /markets/triggers/alerts/logs',
  {
    query: shape<AlertsQuery>,
    result: shape<AlertsPage<MarketAlertTriggerLog>>,
    lists: { items: ['condition.left', 'condition.right'] },
  },
)
export const getMarketAlertTriggersMarkets = operation(
  'getMarketAlertTriggersMarkets',
  'GET /markets/triggers/alerts/markets',
)
export const createMarketAlertTrigger = operation(
  'createMarketAlertTrigger',
  'POST /markets/triggers/alerts',
  {
    csrf: CsrfContextId.TRIGGERS,
    payload: shape<NewMarketAlertTrigger>,
    result: shape<MarketAlertTrigger>,
  },
)
export const updateMarketAlertTrigger = operation(
  'updateMarketAlertTrigger',
  'PUT /markets/triggers/alerts',
  { csrf: CsrfContextId.TRIGGERS, payload: shape<MarketAlertTrigger>, result: shape<MarketAlertTrigger> },
)
export const setMarketAlertTriggerState = operation(
  'setMarketAlertTriggerState',
  'PUT /markets/triggers/alerts/state',
  {
    csrf: CsrfContextId.TRIGGERS,
    payload: shape<{ ids: readonly AlertId[]; state: 'archived' }>,
    result: shape<{ affected_ids: AlertId[] }>,
  },
)
