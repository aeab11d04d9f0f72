import type { Effect } from '@veltra/framework/effects'
import { assetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import { authEffects } from '../../features/auth/effects'
import { marketsMissingEffects } from '../startup/marketsMissing.effects'
import { startupEffects } from '../startup/startup.effects'
import { migrationEffects } from '../store/migrations'

/** What the first screen needs. All others start once it is drawn. */
export const startEffects: readonly Effect[] = [
  ...startupEffects,
  ...marketsMissingEffects,
  ...migrationEffects,
  ...assetsCollectionEffects,
  ...authEffects,
]
