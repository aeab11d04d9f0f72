import { useEffect } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { readContentStyle } from './contentPadding'
import { useScreenScrollable } from './ScreenContext'
import { useScrollHandler } from './scrollers'

/** What every container of a screen's content sets itself. */
export const useScrollerProps = () => {
  const { scrollPosition, onLayout, onContentSizeChange } = useScreenScrollable()
  const onScroll = useScrollHandler(scrollPosition)
  // The next container, such as that of another tab, begins at its top and tells of no movement.
  useEffect(() => () => scrollPosition.set(0), [scrollPosition])
  return { onScroll, onLayout, onContentSizeChange, scrollEventThrottle: 16 }
}

/** Keeps the rows of a list clear of the header, the footer and the keyboard. */
export const useScreenListProps = (style?: StyleProp<ViewStyle>) => {
  const { topInset, bottomInset, keyboardHeight = 0 } = useScreenScrollable()
  const insets = useSafeAreaInsets()
  const { contentStyle, ownTop, ownBottom } = readContentStyle(style)
  return {
    ...useScrollerProps(),
    contentContainerStyle: {
      ...contentStyle,
      paddingTop: topInset + ownTop,
      paddingBottom: bottomInset + ownBottom + keyboardHeight,
    },
    scrollIndicatorInsets: {
      top: topInset - insets.top,
      bottom: bottomInset - insets.bottom + keyboardHeight,
    },
  }
}
