import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import { errorReporting } from '@veltra/platform/errorReporting'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const captureEmptyKycScreens = (screenName: string, flowName: string) =>
  errorReporting.captureMessage(
    `[Kyc Flow] Screens are empty for: ${screenName}, flow: ${flowName}.`,
    'warning',
  )

/** There is nothing to ask, and so nothing to show, once the exchange has withdrawn a flow. */
export const useLeaveWithoutPages = (isEmpty: boolean, screenName: string, flowName: string) => {
  const { navigate } = useNavigation()
  const leave = useEffectEvent(() => {
    captureEmptyKycScreens(screenName, flowName)
    navigate(config.homeScreen)
  })
  // What the user has opened above must not be closed.
  const isInFront = useIsFocused()
  useEffect(() => {
    if (isEmpty && isInFront) leave()
  }, [isEmpty, isInFront])
}
