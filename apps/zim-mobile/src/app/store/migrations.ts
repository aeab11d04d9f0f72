import { filter, first, map, mergeMap, of, type Observable } from 'rxjs'
import {
  APP_SHARED_REDUCER_KEY,
  appSharedRehydrated,
  setQuote,
  setSelectedTheme,
} from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { ofType, toActionStream, type Effect, type StateStream } from '@veltra/framework/effects'
import { asyncStorageService } from '@veltra/framework/storage'
import { APP_REDUCER_KEY } from '@veltra/app-shared/appState/appReducer'

type StoredRecord = Record<string, unknown>

interface RehydrateAction extends Action {
  key: string
  payload?: StoredRecord
}

const storedRecord = (action$: Observable<Action>, key: string) =>
  action$.pipe(
    ofType('persist/REHYDRATE'),
    first(action => (action as RehydrateAction).key === key, undefined),
    map(action => (action as RehydrateAction | undefined)?.payload),
    filter(record => record !== undefined),
  )

/** The stored shared slice must not overwrite what a migration brings. */
const onceSharedIsRestored = (state$: StateStream, action: Action) =>
  state$.pipe(
    first(appSharedRehydrated, undefined),
    map(() => action),
  )

const THEME_NAMES: Record<string, 'base' | 'dark'> = { light: 'base', dark: 'dark', white: 'base' }

const migrateBaseCurrency$: Effect = (action$, state$) =>
  storedRecord(action$, 'UserReducer').pipe(
    mergeMap(({ baseCurrencyId }) =>
      typeof baseCurrencyId === 'string' && baseCurrencyId
        ? onceSharedIsRestored(state$, setQuote(baseCurrencyId))
        : toActionStream(undefined),
    ),
  )

const migrateAppTheme$: Effect = (action$, state$) =>
  storedRecord(action$, APP_REDUCER_KEY).pipe(
    mergeMap(({ theme }) =>
      typeof theme === 'string' && theme
        ? onceSharedIsRestored(state$, setSelectedTheme(THEME_NAMES[theme]))
        : toActionStream(undefined),
    ),
  )

const migrateSharedTheme$: Effect = action$ =>
  storedRecord(action$, APP_SHARED_REDUCER_KEY).pipe(
    mergeMap(({ selectedTheme }) =>
      selectedTheme === 'white' ? of(setSelectedTheme('base')) : toActionStream(undefined),
    ),
  )

/** Carry settings that earlier versions stored elsewhere into their places of today. */
export const migrationEffects: readonly Effect[] = [
  migrateBaseCurrency$,
  migrateAppTheme$,
  migrateSharedTheme$,
]

export const appHasPersistedState = async () => {
  try {
    return (await asyncStorageService.getItem(`persist:${APP_SHARED_REDUCER_KEY}`)) !== null
  } catch {
    return undefined
  }
}
