import type { ScrollViewProps } from 'react-native'
import { dismissKeyboard, isTyping } from './keyboard.web'

type Mode = ScrollViewProps['keyboardDismissMode']

/** A finger within the field itself moves the caret. */
const handleTouchMove: ScrollViewProps['onTouchMove'] = ({ target }) => {
  if (isTyping() && (target as unknown) !== document.activeElement) dismissKeyboard()
}

/**
 * Here the view would take any scrolling for a drag, and close the keyboard on whoever types into a field that the browser
 * itself has scrolled into view.
 */
export const getDragDismissal = (mode: Mode): ScrollViewProps =>
  mode === 'on-drag' ? { keyboardDismissMode: 'none', onTouchMove: handleTouchMove } : {}
