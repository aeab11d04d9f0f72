import { assetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import { instrumentsEffects } from '@veltra/market-data/instruments'
import { tickersEffects } from '@veltra/market-data/tickers/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'

export const effects: EffectGroups = {
  10: tickersEffects,
  11: instrumentsEffects,
  39: assetsCollectionEffects,
}
