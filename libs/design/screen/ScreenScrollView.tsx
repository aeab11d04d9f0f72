/*
 * Scrolls content between a floating header and footer. What they cover comes from the screen's
 * context and is added to the caller's own paddings. These sit on a view inside the scroll view,
 * whose bottom padding follows the keyboard's live number.
 */
import { useImperativeHandle, useRef, type Ref } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LiveView } from '@veltra/platform/liveView'
import { useScrollToInput } from '@veltra/platform/scrollToInput'
import { readContentStyle } from './contentPadding'
import { useScreenScrollable } from './ScreenContext'
import { Scrollers, useIndicatorProps } from './scrollers'
import { useScrollerProps } from './useScreenListProps'

export type ScreenScrollViewProps = ScrollViewProps & { ref?: Ref<ScrollView> }

/** For forms and short contents: the end of the content moves with the keyboard. */
export const ScreenScrollView = ({
  ref,
  children,
  contentContainerStyle,
  ...props
}: ScreenScrollViewProps) => {
  const { scrollPosition, topInset, bottomInset, animatedKeyboardHeight } = useScreenScrollable()
  const insets = useSafeAreaInsets()
  const { contentStyle, ownTop, ownBottom } = readContentStyle(contentContainerStyle)
  const scrollerProps = useScrollerProps()
  // Phones keep the indicator clear of the safe areas by themselves, so these are taken off here.
  const indicatorProps = useIndicatorProps({
    top: topInset - insets.top,
    bottom: bottomInset - insets.bottom,
    animatedKeyboardHeight,
  })

  const scrollView = useRef<ScrollView>(null)
  // The scroll view is needed here too, for scrolling to inputs, so the caller's ref is handed the
  // same instance.
  useImperativeHandle(ref, () => scrollView.current as ScrollView)
  useScrollToInput(scrollView, { scrollPosition, top: topInset, bottom: bottomInset })

  const paddingBottom = bottomInset + ownBottom
  const moveWithKeyboard = (keyboardHeight: number) => {
    'worklet'
    // The live height is negative while the keyboard is open: 80 - (-300) gives 380.
    return { paddingBottom: paddingBottom - keyboardHeight }
  }

  return (
    <Scrollers.ScrollView
      {...props}
      {...scrollerProps}
      {...indicatorProps}
      ref={scrollView}
      contentContainerStyle={contentStyle.flexGrow ? { flexGrow: contentStyle.flexGrow } : undefined}
    >
      <LiveView
        value={animatedKeyboardHeight}
        toStyle={moveWithKeyboard}
        style={[contentStyle, { paddingTop: topInset + ownTop }]}
      >
        {children}
      </LiveView>
    </Scrollers.ScrollView>
  )
}
