import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { isAndroid } from '@veltra/platform/os'

type Layout = NativeStackNavigationOptions

/** What every stack starts from. */
export const noHeadersOption: Layout = {
  headerShown: false,
  // Only the full chart turns.
  orientation: 'portrait',
  keyboardHandlingEnabled: true,
  // Else newer iPhones take any drag to the right for the way back, also one that confirms an order or moves a slider.
  // The edge of the screen still leads back.
  fullScreenGestureEnabled: false,
}

/** For steps that follow each other. Older Androids would let each grow out of the middle. */
export const StepsLayout: Layout = {
  ...noHeadersOption,
  animation: isAndroid ? 'slide_from_right' : 'default',
}

export const BasicModalLayout = {
  animation: isAndroid ? 'default' : 'slide_from_bottom',
  gestureEnabled: false,
} satisfies Layout

export const CardLayout: Layout = { presentation: 'modal', orientation: 'portrait' }

export const TransparentModalLayout: Layout = {
  presentation: 'transparentModal',
  animation: 'fade',
  orientation: 'portrait',
}

export const FullScreenLayout: Layout = {
  presentation: isAndroid ? 'card' : 'modal',
  orientation: 'portrait',
}

/** For bottom sheets: the screen that opened one stays visible beneath it. */
export const PanelLayout: Layout = {
  presentation: 'containedTransparentModal',
  animation: 'fade',
  orientation: 'portrait',
}

/** Covers everything beneath it. */
export const OverAllLayout: Layout = { presentation: 'fullScreenModal', orientation: 'portrait' }
