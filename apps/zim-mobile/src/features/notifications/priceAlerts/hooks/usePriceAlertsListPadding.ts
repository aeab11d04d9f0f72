import { useSelector } from 'react-redux'
import { isPriceAlertsAndNotificationPermissionsEnabledSelector } from '@veltra/notifications/preferences/selectors'

const BELOW = { button: 120, buttonAndBanner: 300 }

/** Lets the last alert scroll clear of what floats over the list. */
export const usePriceAlertsListPadding = () =>
  useSelector(isPriceAlertsAndNotificationPermissionsEnabledSelector) ? BELOW.button : BELOW.buttonAndBanner
