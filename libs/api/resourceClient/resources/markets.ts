import * as account from '../../operations/account'
import * as markets from '../../operations/markets'
import { resourceOf, row } from '../resourceOf'

export class Markets extends resourceOf('markets', markets, [
  'getAllAssets',
  'getAllMarketCharts',
  'getAllMarketPrices',
  'getAssetInfo',
  'getAssetVolumesWindow',
  'getAssetsRates',
  'getAssetsRatesHistory',
  'getExchangePairsRates',
  'getExchangePairsRatesHistory',
  'getMarketAlertTriggerLogs',
  'getMarketAlertTriggers',
  'getMarketCap',
  'getPairOrderBook',
  'getPairSpreads',
  'getPairTickHistory',
  'getPairTradeCount',
  'getPairVolatility',
  'getPairVolumes',
  'getPairVolumesWindow',
  'getPairs',
  'getPairsVolatility',
  'getTakerVolume',
  'getUserAssetInfo',
  'getUserPairs',
]) {}

export class Events extends resourceOf(
  'events',
  {
    eventsWebSockets: row('GET /events/ws'),
  },
  ['eventsWebSockets'],
) {}

export class Meta extends resourceOf('meta', {
  ...account,
  initialData: row('GET /meta'),
  metaHealth: row('GET /meta/health'),
}) {}
