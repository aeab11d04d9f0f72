import { distinctUntilChanged, filter, map } from 'rxjs'
import {
  STORAGE_KEY_SHOW_QUL_REGULATORY_NOTICE,
  STORAGE_KEY_SHOW_TERMS_OF_SERVICE,
} from '@veltra/app-shared/storageKeys'
import { getUtcDate } from '@veltra/app-shared/utils/time'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { ALL_PREFERENCES, setAccountPreferences } from '@veltra/user-account/actions'
import {
  getAccountPreferencesTyped,
  updatePreferences,
} from '@veltra/user-account/preferences/sentPreferences'
import { accountPreferencesLoadedSelector } from '@veltra/user-account/selectors'
import {
  acknowledgementsSyncSuccess,
  isAcknowledgementsSyncedSelector,
  syncLocalAcknowledgementsToPreferences,
} from './acknowledgements'

/** Older versions set them once both notices had been accepted. */
const LOCAL_FLAGS = [STORAGE_KEY_SHOW_TERMS_OF_SERVICE, STORAGE_KEY_SHOW_QUL_REGULATORY_NOTICE]
const KEY = 'global.terms_acknowledgement'

const hasLocalFlags = () => LOCAL_FLAGS.some(key => syncStorageService.getBoolean(key) !== undefined)

const isAccountKnown = (state: RootState) =>
  isAuthenticatedSelector(state) && accountPreferencesLoadedSelector(state)

export const onMigrateAcknowledgements$: Effect = (_action$, state$) =>
  state$.pipe(
    map(isAccountKnown),
    distinctUntilChanged(),
    filter(isKnown => isKnown && !isAcknowledgementsSyncedSelector(state$.value)),
    map(() => (hasLocalFlags() ? syncLocalAcknowledgementsToPreferences() : acknowledgementsSyncSuccess())),
  )

export const onSyncLocalAcknowledgementsToPreferences$ = createLoadingStateEpic(
  syncLocalAcknowledgementsToPreferences,
  async () => {
    const accepted = { dt: getUtcDate() }
    const { [KEY]: known } = await getAccountPreferencesTyped([KEY])
    await updatePreferences({ payload: { [KEY]: { ...known, qura: accepted, tos: accepted } } })
    return getAccountPreferencesTyped(ALL_PREFERENCES)
  },
  preferences => {
    LOCAL_FLAGS.forEach(key => syncStorageService.delete(key))
    return [setAccountPreferences(preferences), acknowledgementsSyncSuccess()]
  },
)

export const dynamicContentEffects: readonly Effect[] = [
  onMigrateAcknowledgements$,
  onSyncLocalAcknowledgementsToPreferences$,
]
