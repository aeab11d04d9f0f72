/*
 * Puts its children into a scrolling modal screen below a bar with a title. The bar leads back in
 * the navigation on each platform, but Android gets this as `onBack` and the others as `onClose`.
 * The content ends with the safe area's bottom inset as padding, or with `spacing[5]` where that
 * inset is zero.
 */
import type { ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Screen } from '@veltra/design/screen'
import { spacing } from '@veltra/design/tokens/metrics'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'

interface CurrencyScreenProps {
  title: string
  /** A `CurrencyChoice`. */
  children: ReactNode
}

/** Lies over the setting that it is for. */
export const CurrencyScreen = ({ title, children }: CurrencyScreenProps) => {
  const { goBack } = useNavigation()
  const { bottom } = useSafeAreaInsets()
  return (
    <Screen
      isModal
      scrollable
      header={<Screen.NavBar title={title} {...(isAndroid ? { onBack: goBack } : { onClose: goBack })} />}
    >
      <Screen.ScrollView contentContainerStyle={{ paddingBottom: bottom || spacing[5] }}>
        {children}
      </Screen.ScrollView>
    </Screen>
  )
}
