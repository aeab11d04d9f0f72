import { ApiReducer } from '@veltra/api/apiSlice'
import { AppReducer } from '@veltra/app-shared/appState/appReducer'
import { BranchReducer } from '@veltra/app-shared/appState/branchReducer'
import { appFlags } from '@veltra/app-shared/flags/tables/app'
import { loadingReducer } from '@veltra/framework/loading'
import type { Feature } from '@veltra/navigation/Feature'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { marketsMissingEffects } from '../startup/marketsMissing.effects'
import { startupEffects } from '../startup/startup.effects'
import { migrationEffects } from '../store/migrations'
import { texts } from '../texts'

const MaintenanceScreen = lazyScreen(() =>
  import('./MaintenanceScreen').then(screen => screen.MaintenanceScreen),
)

/** What belongs to the app as a whole. */
export const shell = {
  slices: { app: AppReducer, branch: BranchReducer, api: ApiReducer, loading: loadingReducer },
  startEffects: [...startupEffects, ...marketsMissingEffects, ...migrationEffects],
  effects: () => import('./effects'),
  flags: appFlags,
  screens: { root: [[Routes.MaintenanceScreen, MaintenanceScreen, { gestureEnabled: false }]] },
  texts,
} satisfies Feature
