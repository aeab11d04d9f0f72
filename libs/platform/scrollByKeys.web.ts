import { useEffect, type RefObject } from 'react'
import type { ScrollView } from 'react-native'
import { FOCUSABLE } from './focus.web'

/** Lets the Tab key reach a view that scrolls and holds nothing else to reach: the arrow keys then move it. */
export const useScrollByKeys = (scrollView: RefObject<ScrollView | null>) => {
  useEffect(() => {
    const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined
    if (!scroller) return undefined
    const observer = new ResizeObserver(() => {
      const { scrollHeight, clientHeight, scrollWidth, clientWidth } = scroller
      const isScrolling = scrollHeight > clientHeight || scrollWidth > clientWidth
      const isOnlyRead = isScrolling && !scroller.querySelector(FOCUSABLE)
      if (isOnlyRead) scroller.tabIndex = 0
      else scroller.removeAttribute('tabindex')
    })
    observer.observe(scroller)
    if (scroller.firstElementChild) observer.observe(scroller.firstElementChild)
    return () => observer.disconnect()
  }, [scrollView])
}
