import { useEffect, type RefObject } from 'react'
import { AccessibilityInfo, type View } from 'react-native'

/** Before that it would be told of a panel that isn't there to be read yet. */
const RISEN_AFTER_MS = 300

/**
 * Phones keep screen readers inside a view that is marked as modal, and take them along to a new screen. What opens within
 * one has to call them.
 */
export const useFocusTrap = (
  container: RefObject<View | null>,
  _onEscape?: () => void,
  _isOpen?: boolean,
) => {
  useEffect(() => {
    const timer = setTimeout(() => {
      if (container.current) AccessibilityInfo.sendAccessibilityEvent(container.current, 'focus')
    }, RISEN_AFTER_MS)
    return () => clearTimeout(timer)
  }, [container])
}
