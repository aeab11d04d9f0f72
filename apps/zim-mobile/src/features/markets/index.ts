import { marketsFlags } from '@veltra/app-shared/flags/tables/markets'
import { AssetPairDetailsReducer } from '@veltra/market-data/assetPairDetails/reducer'
import { assetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import { assetsCollectionReducer } from '@veltra/market-data/assetsList/reducer'
import { homeFiltersReducer } from '@veltra/market-data/homeFilters'
import { marketsReducer } from '@veltra/market-data/markets/reducer'
import { SearchReducer } from '@veltra/market-data/marketsSearch/reducer'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const markets = {
  slices: {
    assetPairDetails: AssetPairDetailsReducer,
    assetsList: assetsCollectionReducer,
    homeFilters: homeFiltersReducer,
    markets: marketsReducer,
    marketsSearch: SearchReducer,
  },
  startEffects: assetsCollectionEffects,
  effects: () => import('./effects'),
  flags: marketsFlags,
  screens,
  links,
  texts,
} satisfies Feature
