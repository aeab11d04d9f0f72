import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Phones keep screen readers inside a view that is marked as modal. */
export const useFocusTrap = (_container: RefObject<View | null>, _onEscape?: () => void, _isOpen?: boolean) =>
  undefined
