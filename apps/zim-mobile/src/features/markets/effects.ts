import { marketDetailsEffects, ohlcEffects } from '@veltra/market-data/assetPairDetails/effects'
import { widgetEffects } from '@veltra/market-data/assetsList/widgets'
import { instrumentsEffects } from '@veltra/market-data/instruments'
import { marketsEffects } from '@veltra/market-data/markets/effects'
import { marketsSearchEffects } from '@veltra/market-data/marketsSearch/effects'
import { recentTradesEffects } from '@veltra/market-data/recentTrades/effects'
import { tickersEffects } from '@veltra/market-data/tickers/effects'
import { preloadMarketDetails$ } from './details/preload.effects'
import { freshOrderEffects } from './home/state/freshOrder.effects'

export const effects = [
  ...tickersEffects,
  ...instrumentsEffects,
  ...recentTradesEffects,
  ...ohlcEffects,
  ...marketDetailsEffects,
  preloadMarketDetails$,
  ...marketsEffects,
  ...marketsSearchEffects,
  ...widgetEffects,
  ...freshOrderEffects,
]
