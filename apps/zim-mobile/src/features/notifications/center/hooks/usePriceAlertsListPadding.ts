import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { isPriceAlertsAndNotificationPermissionsEnabledSelector } from '@veltra/notifications/preferences/selectors'

const BUTTON = 70
const BANNER = 110

/** Lets the last rows of the notification centre scroll clear of its floating footer. */
export const usePriceAlertsListPadding = () => {
  const spacingBottom = useDefaultSpacingBottom()
  const hasBanner = !useSelector(isPriceAlertsAndNotificationPermissionsEnabledSelector)
  return useMemo(
    () => ({ paddingBottom: BUTTON + spacingBottom + (hasBanner ? BANNER : 0) }),
    [spacingBottom, hasBanner],
  )
}
