import type { useReadOut as useNativeReadOut } from './readOut'

/** Browsers read what appears in an alert, and what changes in a view that was there before. */
export const useReadOut: typeof useNativeReadOut = text => ({
  role: text ? 'alert' : undefined,
  'aria-live': 'polite',
})
