import { useEffect, useLayoutEffect, type RefObject } from 'react'
import type { ScrollView } from 'react-native'
import { isTyping, keyboardHeight$ } from './keyboard'
import type { ScrollToInputOptions } from './scrollToInput'

const MARGIN = 16

/**
 * Keeps the text field that has the focus in view. Browsers scroll to it by themselves and only have to know what lies
 * over the content.
 */
export const useScrollToInput = (
  scrollView: RefObject<ScrollView | null>,
  { top, bottom, isAboveKeyboard = false }: ScrollToInputOptions,
) => {
  useLayoutEffect(() => {
    const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined
    if (scroller) scroller.style.scrollPadding = `${top + MARGIN}px 0 ${bottom + MARGIN}px`
  }, [scrollView, top, bottom])

  // Where the window itself makes room for the keyboard, or is turned, only the view changes.
  useEffect(() => {
    const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined
    if (!scroller) return undefined
    const observer = new ResizeObserver(() => {
      if (isTyping() && scroller.contains(document.activeElement)) {
        document.activeElement?.scrollIntoView({ block: 'nearest' })
      }
    })
    observer.observe(scroller)
    return () => observer.disconnect()
  }, [scrollView])

  useEffect(() => {
    const subscription = keyboardHeight$.subscribe(height => {
      const input = document.activeElement
      const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined
      if (!scroller || !input || !scroller.contains(input)) return
      const covered = bottom + (isAboveKeyboard ? 0 : height)
      scroller.style.scrollPaddingBottom = `${covered + MARGIN}px`
      if (height) input.scrollIntoView({ block: 'nearest', behavior: 'smooth' })
    })
    return () => subscription.unsubscribe()
  }, [scrollView, bottom, isAboveKeyboard])
}
