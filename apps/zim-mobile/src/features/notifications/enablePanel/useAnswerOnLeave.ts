import { useEffect, useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { updateFirstTimeSignInFlow } from '@veltra/app-shared/appState/actions'
import { firstTimeSignInFlowSelector } from '@veltra/app-shared/appState/selectors'
import { STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS } from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { watchSession } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { requestNotificationsPermission } from '@veltra/notifications/permission/actions'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/**
 * Whoever closes the panel without a button, or goes back, has answered too: not now. The question doesn't come again.
 * Returns what a button calls to say yes before it closes the panel.
 */
export const useAnswerOnLeave = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { addListener } = useNavigation()
  const isAllowed = useRef(false)
  const [isOver] = useState(watchSession)

  const answer = useEffectEvent(() => {
    // A session that ends takes the panel along.
    if (isOver()) return
    syncStorageService.set(STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS, 'false')
    trackEvent(`Onboarding - Notifications ${isAllowed.current ? 'allowed' : 'not now'} clicked`, {
      version: 'v1',
    })
    if (isAllowed.current) dispatch(requestNotificationsPermission())
    if (firstTimeSignInFlowSelector(getState()) === 'pushNotifications') {
      dispatch(updateFirstTimeSignInFlow('fundingSplash'))
    }
  })
  useEffect(() => addListener('beforeRemove', answer), [addListener])

  return () => {
    isAllowed.current = true
  }
}
