import type { Effect } from '@veltra/framework/effects'
import { assetLoadErrorAlert$, onAssetsEmpty$, onViewablePairsEmpty$ } from './marketsMissing.effects'
import {
  appReady$,
  initialTickersLoad$,
  onAssetsLoaded$,
  onInitialAppLoad$,
  onStartSettled$,
  onTickersInitialized$,
} from './startup.effects'

export const appEffects: readonly Effect[] = [
  appReady$,
  initialTickersLoad$,
  onAssetsEmpty$,
  onAssetsLoaded$,
  onInitialAppLoad$,
  onStartSettled$,
  assetLoadErrorAlert$,
  onTickersInitialized$,
  onViewablePairsEmpty$,
]
