import { useEffect } from 'react'
import { AccessibilityInfo, type ViewProps } from 'react-native'

/**
 * Has screen readers tell the text as soon as it is there, and each time it changes: how something went that the user has
 * done. Returns what the view around the text needs for it.
 */
export const useReadOut = (text: string | undefined): Pick<ViewProps, 'role' | 'aria-live'> => {
  useEffect(() => {
    // iPhones know no regions that are read by themselves, and Android reads only those that were there before.
    if (text) AccessibilityInfo.announceForAccessibility(text)
  }, [text])
  return {}
}
