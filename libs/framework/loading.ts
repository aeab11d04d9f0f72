import { createAction } from './createAction'
import { createReducer } from './createReducer'
import { typeOf, type ActionSource } from './effects'
import type { RootState } from './state'

/** How many requests of each action type are in flight. */
export type LoadingState = Readonly<Record<string, number>>

declare module './state' {
  interface RootState {
    loading: LoadingState
  }
}

export const addLoadingAction = createAction('LOADING/ADD', (type: string) => ({ type }))
export const removeLoadingAction = createAction('LOADING/REMOVE', (type: string) => ({ type }))

const INITIAL_STATE: LoadingState = Object.freeze({})

const count = (state: LoadingState, type: string, change: 1 | -1): LoadingState => ({
  ...state,
  [type]: Math.max(0, (state[type] ?? 0) + change),
})

export const loadingReducer = createReducer(INITIAL_STATE, on => [
  on(addLoadingAction, (state, { payload }) => count(state, payload.type, 1)),
  on(removeLoadingAction, (state, { payload }) => count(state, payload.type, -1)),
])

/** Whether an asynchronous action of this type is in flight. */
export const loadingActionSelector = (state: RootState, type: string) => (state.loading[type] ?? 0) > 0

export const createLoadingSelector = (source: ActionSource) => (state: RootState) =>
  loadingActionSelector(state, typeOf(source))
