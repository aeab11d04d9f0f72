import type { Action } from '@veltra/framework/createAction'
import { persistReducer as persistSlice, type PersistConfiguration } from '@veltra/framework/persist'
import { asyncStorageService } from '@veltra/framework/storage'

const RESTORE_TIMEOUT_IN_MS = 20_000

/** How the app persists its slices. Every result is a new record, so select a slice's fields, never the slice. */
export const persistReducer = <State extends object>(
  configuration: Omit<PersistConfiguration<State>, 'storage' | 'timeout'>,
  reducer: (state: State | undefined, action: Action) => State,
) =>
  persistSlice<State>(
    { transforms: [], ...configuration, storage: asyncStorageService, timeout: RESTORE_TIMEOUT_IN_MS },
    (state, action) => ({ ...reducer(state, action) }),
  )
