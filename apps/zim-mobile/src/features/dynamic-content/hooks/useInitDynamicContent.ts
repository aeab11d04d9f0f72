import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { dynamicContentConfigSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAcknowledgementsSyncedSelector } from '../state/acknowledgements'
import { useRegulatoryDynamicContent } from './useRegulatoryDynamicContent'

/**
 * Opens the first notice that the user still has to accept, once the screen around is seen. The notices then lead on to
 * each other, so one that becomes due later waits for the next time that the screen is new.
 */
export const useInitDynamicContent = () => {
  const { push } = useNavigation()
  const isSeen = useIsFocused()
  const hasConfig = !!useSelector(dynamicContentConfigSelector).config
  const isSynced = useSelector(isAcknowledgementsSyncedSelector)
  const { isReady, regulatoryDynamicContentItems } = useRegulatoryDynamicContent()
  const isDone = useRef(false)

  useEffect(() => {
    if (isDone.current || !isReady || !hasConfig || !isSeen || !isSynced) return
    isDone.current = true
    const [first] = regulatoryDynamicContentItems
    // The exchange names these routes while the app runs. The navigation gets the route in the same render as this.
    if (first) queueMicrotask(() => push(first.id as RouteName))
  })
}
