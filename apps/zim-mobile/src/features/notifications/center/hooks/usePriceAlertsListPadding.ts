import { useMemo } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { useNavBarHeight } from '@veltra/design/nav-bar'
import { useScreenScrollable } from '@veltra/design/screen/ScreenContext'
import { isPriceAlertsAndNotificationPermissionsEnabledSelector } from '@veltra/notifications/preferences/selectors'

const BUTTON = 70
const BANNER = 110

/**
 * Lets the last rows of the notification centre scroll clear of its floating footer, which grows with the letters, and begins
 * the first below the bar, which grows with the notices in it.
 */
export const usePriceAlertsListPadding = () => {
  const spacingBottom = useDefaultSpacingBottom()
  const hasBanner = !useSelector(isPriceAlertsAndNotificationPermissionsEnabledSelector)
  const growth = Math.max(1, useWindowDimensions().fontScale)
  const paddingTop = Math.max(0, useNavBarHeight() - useScreenScrollable().topInset)
  return useMemo(
    () => ({ paddingTop, paddingBottom: (BUTTON + (hasBanner ? BANNER : 0)) * growth + spacingBottom }),
    [paddingTop, spacingBottom, hasBanner, growth],
  )
}
