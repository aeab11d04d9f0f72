import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAccountPreferences, updateAccountPreferences } from '@veltra/user-account/actions'

const getSteps = (state: RootState) =>
  [saveRegulatoryItemAcknowledgement, updateAccountPreferences, loadAccountPreferences].map(action =>
    getLoading(state, action),
  )

/** Whether the account has yet to take, or to confirm, what the user has accepted. */
export const isSavingSelector = (state: RootState) => getSteps(state).some(({ running }) => running > 0)

/** The same, but a step that has failed goes on in the background, and must keep nobody from trading. */
export const isBusySelector = (state: RootState) =>
  getSteps(state).some(({ running, hasFailed }) => running > 0 && !hasFailed)
