import { useEffect, type RefObject } from 'react'
import type { ScrollView } from 'react-native'
import { FOCUSABLE, moveFocus } from './focus.web'

const SCROLL_KEY = /^( |Home|End|Page(Up|Down)|Arrow(Up|Down))$/
const FIELD = 'input, textarea, select, [contenteditable]'

const isScroller = (element: Element): element is HTMLElement =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY)

const isInScroller = (element: Element | null): boolean =>
  !!element && (isScroller(element) || isInScroller(element.parentElement))

/** What scrolls in front, at some height of the window. What lies below a dialog has to wait. */
const findScroller = (dialog: string, height = innerHeight / 2) => {
  const around = document.activeElement?.closest(dialog) ?? document.body
  const inSight = document.elementsFromPoint(innerWidth / 2, height)
  return inSight.filter(isScroller).find(element => around.contains(element))
}

// Browsers scroll what lies around the focus, which begins on the title of a page, on the tab that has opened it, or nowhere.
document.addEventListener('keydown', ({ key, defaultPrevented }) => {
  const focused = document.activeElement
  if (defaultPrevented || !SCROLL_KEY.test(key) || focused?.matches(FIELD) || isInScroller(focused)) return
  if (key === ' ' && focused?.matches(FOCUSABLE)) return
  const scroller = findScroller('[role=dialog]')
  if (scroller) moveFocus(scroller)
})

// Nothing scrolls by itself beside the app's column in a wide window. With Ctrl the wheel zooms.
document.addEventListener('wheel', ({ target, ctrlKey, clientY, deltaY }) => {
  if (target !== document.documentElement || ctrlKey) return
  const modal = '[aria-modal=true]'
  const scroller = findScroller(modal, clientY) ?? findScroller(modal)
  scroller?.scrollBy(0, deltaY)
})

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
