import { marketDetailsEffects, ohlcEffects } from '@veltra/market-data/assetPairDetails/effects'
import { assetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import { widgetEffects } from '@veltra/market-data/assetsList/widgets'
import { instrumentsEffects } from '@veltra/market-data/instruments'
import { marketsEffects } from '@veltra/market-data/markets/effects'
import { marketsSearchEffects } from '@veltra/market-data/marketsSearch/effects'
import { recentTradesEffects } from '@veltra/market-data/recentTrades/effects'
import { tickersEffects } from '@veltra/market-data/tickers/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'
import { preloadMarketDetails$ } from './details/preload.effects'
import { freshOrderEffects } from './home/state/freshOrder.effects'

export const effects: EffectGroups = {
  10: tickersEffects,
  11: instrumentsEffects,
  12: recentTradesEffects,
  16: ohlcEffects,
  35: [...marketDetailsEffects, preloadMarketDetails$],
  36: [...marketsEffects, ...marketsSearchEffects],
  39: [...assetsCollectionEffects, ...widgetEffects, ...freshOrderEffects],
}
