import { filter, firstValueFrom } from 'rxjs'
import { attribution } from '@veltra/platform/attribution'
import {
  branchEvent,
  branchRehydratedSelector,
  type AttributionParams,
} from '@veltra/app-shared/appState/branchReducer'
import { store, store$ } from '../store/store'

/** Keeps the campaign of each attribution link that the user followed. */
export const subscribeToAttributionLinks = () => {
  // The link that launched the app comes early; what an older one stored must not be restored over it.
  const restored = firstValueFrom(store$.pipe(filter(branchRehydratedSelector)))

  return attribution.subscribe(async ({ error, params }) => {
    if (error || params?.['+clicked_branch_link'] !== true) return
    await restored
    store.dispatch(branchEvent(params as AttributionParams))
  })
}
