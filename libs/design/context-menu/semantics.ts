import type { AccessibilityProps } from 'react-native'

/** What an entry does: it starts something, is one of which one is chosen, or is chosen besides others. */
export type EntryKind = 'action' | 'option' | 'box'

export const triggerProps = {}

export const getEntryProps = (_kind: EntryKind, selected: boolean): AccessibilityProps => ({
  accessibilityRole: 'menuitem',
  accessibilityState: { selected },
})
