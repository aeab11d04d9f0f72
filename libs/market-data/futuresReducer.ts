import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import type { FuturesStatus } from './futuresHealth'

export const setFuturesStatus = createAction('FUTURES/SET_STATUS', (status: FuturesStatus) => ({ status }))

export interface FuturesState {
  readonly status: FuturesStatus
}

declare module '@veltra/framework/state' {
  interface RootState {
    futures: FuturesState
  }
}

const INITIAL_STATE: FuturesState = {
  status: {
    auth: 'operational',
    chart: 'operational',
    trade: 'operational',
    tradeWebsocket: 'operational',
  },
}

export const futuresReducer = createReducer<FuturesState>(INITIAL_STATE, on => [
  on(setFuturesStatus, (state, { payload }) => ({ ...state, ...payload })),
])
