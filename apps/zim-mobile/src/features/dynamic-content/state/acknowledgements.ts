import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'

interface DynamicContentState {
  /** What older versions kept on the device alone has been moved to the account. */
  readonly acknowledgementsSynced: boolean
  /** How often the user has accepted each notice since the app started. */
  readonly acceptances: Readonly<Record<string, number>>
}

declare module '@veltra/framework/state' {
  interface RootState {
    dynamicContent: DynamicContentState & PersistRecord
  }
}

export const syncLocalAcknowledgementsToPreferences = createAction(
  'DYNAMIC_CONTENT/SYNC_LOCAL_ACKNOWLEDGEMENTS',
)
export const acknowledgementsSyncSuccess = createAction('DYNAMIC_CONTENT/SYNC_LOCAL_ACKNOWLEDGEMENTS_SUCCESS')

const INITIAL_STATE: DynamicContentState = Object.freeze({ acknowledgementsSynced: false, acceptances: {} })

export const dynamicContentReducer = persistReducer<DynamicContentState>(
  { key: 'DynamicContentReducer', whitelist: ['acknowledgementsSynced'] },
  createReducer<DynamicContentState>(INITIAL_STATE, on => [
    on(acknowledgementsSyncSuccess, state => ({ ...state, acknowledgementsSynced: true })),
    on(
      saveRegulatoryItemAcknowledgement,
      ({ acceptances, ...state }, { payload: { regulatoryItemKey: key } }) => ({
        ...state,
        acceptances: { ...acceptances, [key]: (acceptances[key] ?? 0) + 1 },
      }),
    ),
  ]),
)

export const isAcknowledgementsSyncedSelector = ({ dynamicContent }: RootState) =>
  dynamicContent.acknowledgementsSynced
export const acceptancesSelector = ({ dynamicContent }: RootState) => dynamicContent.acceptances
