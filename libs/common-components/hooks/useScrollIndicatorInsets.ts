// Part of the package's interface; the app's own screens don't call it.

import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** For a scrolling content that starts below a header laid over it. Phones keep the indicator clear of the status bar themselves. */
export const useScrollIndicatorInsets = (scrollContainerTopPadding: number) => {
  const { top, bottom } = useSafeAreaInsets()
  return {
    scrollIndicatorTopInsets: scrollContainerTopPadding - top,
    scrollContainerTopPadding,
    safeAreaTopPadding: top,
    safeAreaBottomPadding: bottom,
  }
}
