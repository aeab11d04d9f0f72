import { Screen, type ScreenProps } from '@veltra/design/screen'
import { useKeyboardController } from '@veltra/platform/keyboardController'
import { useKeyboardHeight } from '../KeyboardHeight'

/** For forms: what scrolls and what stands in the footer stays in reach above the keyboard. */
export const KeyboardAwareScreen = (props: ScreenProps) => (
  <Screen {...props} {...useKeyboardController()} keyboardHeight={useKeyboardHeight()} />
)
