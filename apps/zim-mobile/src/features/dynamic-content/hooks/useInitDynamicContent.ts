import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { dynamicContentConfigSelector } from '@veltra/app-shared/flags/featureSelectors'
import { getSession } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { acceptancesSelector, isAcknowledgementsSyncedSelector } from '../state/acknowledgements'
import { isSavingSelector } from '../state/saving'
import { useRegulatoryDynamicContent } from './useRegulatoryDynamicContent'

/** What has been accepted stays on the list until the account has it, which is no reason to ask again. */
const isAcceptanceOnItsWaySelector = (state: RootState) =>
  Object.keys(acceptancesSelector(state)).length > 0 && isSavingSelector(state)

/**
 * Opens the first notice that the user still has to accept, once the screen around is seen. The notices then lead on to
 * each other. Who comes back without having accepted, or whose acceptance got lost, sees it again; once there is none left,
 * one that becomes due later waits for the next time that the screen is new, or for the next user.
 */
export const useInitDynamicContent = () => {
  const { push } = useNavigation()
  const isSeen = useIsFocused()
  const hasConfig = !!useSelector(dynamicContentConfigSelector).config
  const isSynced = useSelector(isAcknowledgementsSyncedSelector)
  const isOnItsWay = useSelector(isAcceptanceOnItsWaySelector)
  const { isReady, regulatoryDynamicContentItems } = useRegulatoryDynamicContent()
  const doneIn = useRef<number>(undefined)
  const isOpening = useRef(false)

  useEffect(() => {
    if (!isSeen) isOpening.current = false
    if (doneIn.current === getSession() || isOpening.current || isOnItsWay) return
    if (!isReady || !hasConfig || !isSeen || !isSynced) return
    const [first] = regulatoryDynamicContentItems
    if (!first) doneIn.current = getSession()
    isOpening.current = !!first
    // The exchange names these routes while the app runs. The navigation gets the route in the same render as this.
    if (first) queueMicrotask(() => push(first.id as RouteName))
  })
}
