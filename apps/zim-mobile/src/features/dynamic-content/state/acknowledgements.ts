import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'

interface DynamicContentState {
  /** What older versions kept on the device alone has been moved to the account. */
  readonly acknowledgementsSynced: boolean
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

const INITIAL_STATE: DynamicContentState = Object.freeze({ acknowledgementsSynced: false })

export const dynamicContentReducer = persistReducer<DynamicContentState>(
  { key: 'DynamicContentReducer', whitelist: ['acknowledgementsSynced'] },
  createReducer<DynamicContentState>(INITIAL_STATE, on => [
    on(acknowledgementsSyncSuccess, () => ({ acknowledgementsSynced: true })),
  ]),
)

export const isAcknowledgementsSyncedSelector = ({ dynamicContent }: RootState) =>
  dynamicContent.acknowledgementsSynced
