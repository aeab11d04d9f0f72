import { attribution } from '@veltra/platform/attribution'
import { branchEvent, type AttributionParams } from '../state/branchReducer'
import { store } from '../store/store'

/** Keeps the campaign of each attribution link that the user followed. */
export const subscribeToAttributionLinks = () =>
  attribution.subscribe(({ error, params }) => {
    if (!error && params?.['+clicked_branch_link'] === true)
      store.dispatch(branchEvent(params as AttributionParams))
  })
