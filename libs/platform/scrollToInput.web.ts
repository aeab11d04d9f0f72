import { useEffect, useLayoutEffect, type RefObject } from 'react'
import type { ScrollView } from 'react-native'
import { keyboardHeight$ } from './keyboard'
import type { ScrollToInputOptions } from './scrollToInput'

const MARGIN = 16

/**
 * Keeps the text field that has the focus in view. Browsers scroll to it by themselves and only have to know what lies
 * over the content.
 */
export const useScrollToInput = (
  scrollView: RefObject<ScrollView | null>,
  { top, bottom }: ScrollToInputOptions,
) => {
  useLayoutEffect(() => {
    const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined
    if (scroller) scroller.style.scrollPadding = `${top + MARGIN}px 0 ${bottom + MARGIN}px`
  }, [scrollView, top, bottom])

  useEffect(() => {
    const subscription = keyboardHeight$.subscribe(height => {
      const input = document.activeElement
      const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined
      if (!scroller || !input || !scroller.contains(input)) return
      scroller.style.scrollPaddingBottom = `${bottom + height + MARGIN}px`
      if (height) input.scrollIntoView({ block: 'nearest', behavior: 'smooth' })
    })
    return () => subscription.unsubscribe()
  }, [scrollView, bottom])
}
