import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { isPriceAlertsAndNotificationPermissionsEnabledSelector } from '@veltra/notifications/preferences/selectors'

const BELOW = { button: 120, buttonAndBanner: 300 }

/** Lets the last alert scroll clear of what floats over the list, and grows with the letters. */
export const usePriceAlertsListPadding = () => {
  const isHeard = useSelector(isPriceAlertsAndNotificationPermissionsEnabledSelector)
  return (isHeard ? BELOW.button : BELOW.buttonAndBanner) * Math.max(1, useWindowDimensions().fontScale)
}
