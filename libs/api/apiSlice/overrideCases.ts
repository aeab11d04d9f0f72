import { on } from '@veltra/framework/createReducer'
import * as actions from './actions/override'
import type { ApiState } from './state'

const set = (state: ApiState, change: Partial<actions.ApiOverride>): ApiState => ({
  ...state,
  override: { ...state.override, ...change },
})

export const overrideCases = [
  on(actions.storeApiOverrideSiteUrl, (state: ApiState, { payload }) => set(state, { siteUrl: payload.url })),
  on(actions.setWsUrl, (state: ApiState, { payload }) => set(state, { wsUrl: payload.url })),
  on(actions.setWsPrivateUrl, (state: ApiState, { payload }) => set(state, { wsPrivateUrl: payload.url })),
  on(actions.setWsFrontendUrl, (state: ApiState, { payload }) => set(state, { wsFrontendUrl: payload.url })),
  on(actions.setFuturesUrl, (state: ApiState, { payload }) => set(state, { futuresUrl: payload.url })),
  on(actions.setFuturesWebSocketUrl, (state: ApiState, { payload }) =>
    set(state, { futuresWsUrl: payload.url }),
  ),
  on(actions.storeApiOverrideCfId, (state: ApiState, { payload }) => set(state, payload)),
  on(actions.storeApiOverrideCfSecret, (state: ApiState, { payload }) => set(state, payload)),
  on(actions.storeApiOverrideEnabled, (state: ApiState, { payload }) =>
    set(state, { enabled: payload.isEnabled }),
  ),
]
