import type { EntryKind } from './semantics'

export const triggerProps = { 'aria-haspopup': 'menu' }

const ROLES = { action: 'menuitem', option: 'menuitemradio', box: 'menuitemcheckbox' }

/** Browsers have a role for each kind of entry, and say of an action nothing more. */
export const getEntryProps = (kind: EntryKind, selected: boolean) => ({
  accessibilityRole: ROLES[kind] as 'menuitem',
  accessibilityState: kind === 'action' ? undefined : { checked: selected },
})
