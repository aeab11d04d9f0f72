import { createAction } from '@veltra/framework/createAction'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import type { RootState } from '@veltra/framework/state'
import { isFlag, isOptional } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'

export const setUserHasNotTradedOrStaked = createAction(
  'TRACKING/SET_HAS_USER_TRADEED',
  (userHasNotTradedOrStaked: boolean) => ({ userHasNotTradedOrStaked }),
)

interface TrackingState {
  /** Null until it is known of the signed-in user. */
  readonly userHasNotTradedOrStaked: boolean | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    trackingReducer: TrackingState
  }
}

const INITIAL_STATE: TrackingState = Object.freeze({ userHasNotTradedOrStaked: null })

/** Remembers over restarts whether the user's first investment is still to come. */
export const trackingReducer = persistReducer<TrackingState>(
  {
    key: 'trackingReducer',
    whitelist: ['userHasNotTradedOrStaked'],
    kinds: { userHasNotTradedOrStaked: isOptional(isFlag) },
  },
  createReducer(INITIAL_STATE, on => [on(setUserHasNotTradedOrStaked, storePayload)]),
)

export const userHasNotTradedOrStakedSelector = (state: RootState) =>
  state.trackingReducer.userHasNotTradedOrStaked
