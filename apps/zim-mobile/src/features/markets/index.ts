import { marketsFlags } from '@veltra/app-shared/flags/tables/markets'
import { assetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import { assetsCollectionReducer } from '@veltra/market-data/assetsList/reducer'
import { homeFiltersReducer } from '@veltra/market-data/homeFilters'
import type { Feature } from '@veltra/navigation/Feature'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const markets = {
  slices: { assetsList: assetsCollectionReducer, homeFilters: homeFiltersReducer },
  startEffects: assetsCollectionEffects,
  effects: () => import('./effects'),
  flags: marketsFlags,
  screens,
  links,
  texts,
} satisfies Feature
