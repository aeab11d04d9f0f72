import { useDispatch, useStore } from 'react-redux'
import { setHasSeenInAppSupportWelcomeScreen } from '@veltra/app-shared/appState/actions'
import { hasSeenInAppSupportWelcomeScreenSelector } from '@veltra/app-shared/appState/selectors'
import { enableInAppSupportSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { supportChat } from '@veltra/platform/supportChat'
import { openZendesk } from './chat/actions'
import { openNewTicket } from './openNewTicket'

/** Whether the user can talk to support in the app. */
export const isChatAvailableSelector = (state: RootState) =>
  supportChat.isThere && enableInAppSupportSelector(state) && isAuthenticatedSelector(state)

/** Leads to somebody who can help: the chat, which is introduced once, or a ticket where there is none. */
export const useOpenSupportPressHandler = () => {
  const { navigate } = useNavigation()
  const dispatch = useDispatch()
  const store = useStore<RootState>()

  const handlePress = async (skipWelcome?: unknown) => {
    const state = store.getState()
    if (!isChatAvailableSelector(state)) {
      await openNewTicket()
      return
    }
    // As a press handler it gets the event, which is no wish to skip anything.
    if (skipWelcome === true || hasSeenInAppSupportWelcomeScreenSelector(state)) {
      dispatch(openZendesk())
      return
    }
    dispatch(setHasSeenInAppSupportWelcomeScreen())
    navigate(Routes.InAppSupportWelcome)
  }
  return { handlePress }
}
