import { useMemo } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { isPriceAlertsAndNotificationPermissionsEnabledSelector } from '@veltra/notifications/preferences/selectors'

const BUTTON = 70
const BANNER = 110

/** Lets the last rows of the notification centre scroll clear of its floating footer, which grows with the letters. */
export const usePriceAlertsListPadding = () => {
  const spacingBottom = useDefaultSpacingBottom()
  const hasBanner = !useSelector(isPriceAlertsAndNotificationPermissionsEnabledSelector)
  const growth = Math.max(1, useWindowDimensions().fontScale)
  return useMemo(
    () => ({ paddingBottom: (BUTTON + (hasBanner ? BANNER : 0)) * growth + spacingBottom }),
    [spacingBottom, hasBanner, growth],
  )
}
