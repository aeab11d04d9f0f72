import { mapValues } from 'es-toolkit/object'
import { createAction, type Action } from './createAction'
import { createReducer } from './createReducer'
import { typeOf, type ActionSource } from './effects'
import type { RootState } from './state'

/** How the requests of one action type stand. */
export interface Loading {
  /** How many are in flight. */
  readonly running: number
  /** The last try failed, and nobody has asked again since. */
  readonly hasFailed: boolean
  /** An answer has arrived, now or earlier in this session. */
  readonly isDone: boolean
}

export type LoadingState = Readonly<Record<string, Loading>>

declare module './state' {
  interface RootState {
    loading: LoadingState
  }
}

export const addLoadingAction = createAction('LOADING/ADD', (type: string) => ({ type }))
export const removeLoadingAction = createAction('LOADING/REMOVE', (type: string) => ({ type }))
export const markLoadingFailed = createAction('LOADING/FAILED', (type: string) => ({ type }))
export const markLoadingDone = createAction('LOADING/DONE', (type: string) => ({ type }))

// An action of a package that builds on this one.
const logout = createAction('AUTH/LOGOUT')

const INITIAL_STATE: LoadingState = Object.freeze({})
const NEVER_LOADED: Loading = Object.freeze({ running: 0, hasFailed: false, isDone: false })

const change = (
  state: LoadingState,
  type: string,
  getChange: (loading: Loading) => Partial<Loading>,
): LoadingState => {
  const loading = state[type] ?? NEVER_LOADED
  return { ...state, [type]: { ...loading, ...getChange(loading) } }
}

export const loadingReducer = createReducer(INITIAL_STATE, on => [
  on(addLoadingAction, (state, { payload }) =>
    change(state, payload.type, ({ running }) => ({ running: running + 1, hasFailed: false })),
  ),
  on(removeLoadingAction, (state, { payload }) =>
    change(state, payload.type, ({ running }) => ({ running: Math.max(0, running - 1) })),
  ),
  on(markLoadingFailed, (state, { payload }) => change(state, payload.type, () => ({ hasFailed: true }))),
  on(markLoadingDone, (state, { payload }) =>
    change(state, payload.type, () => ({ hasFailed: false, isDone: true })),
  ),
  // What is in flight still ends by itself; what it brought was the last user's.
  on(logout, state => mapValues(state, ({ running }) => ({ ...NEVER_LOADED, running }))),
])

export const getLoading = ({ loading }: Pick<RootState, 'loading'>, source: ActionSource): Loading =>
  loading[typeOf(source)] ?? NEVER_LOADED

/** Whether an asynchronous action of this type is in flight. */
export const loadingActionSelector = (state: RootState, type: string) => getLoading(state, type).running > 0

export const createLoadingSelector = (source: ActionSource) => (state: RootState) =>
  loadingActionSelector(state, typeOf(source))

/** Asks again for a further page that couldn't be loaded, once the list itself has come. */
export const retryFailed = (state: RootState, load: Action): readonly Action[] =>
  getLoading(state, load.type).hasFailed ? [load] : []
