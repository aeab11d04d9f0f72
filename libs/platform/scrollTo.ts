import type { ScrollView, View } from 'react-native'
import type { LiveNumber } from './liveNumber'

const MARGIN = 16

/** Scrolls just as far as it takes to see the whole view, between what lies over the content at its ends. */
export const scrollTo = (
  scrollView: ScrollView | null,
  view: Pick<View, 'measureInWindow'>,
  scrollPosition: LiveNumber,
  { top = 0, bottom = 0 } = {},
) =>
  scrollView?.getNativeScrollRef()?.measureInWindow((_x, scrollerY, _width, scrollerHeight) => {
    view.measureInWindow((_viewX, viewY, _viewWidth, viewHeight) => {
      const above = scrollerY + top + MARGIN - viewY
      const below = viewY + viewHeight + MARGIN - (scrollerY + scrollerHeight - bottom)
      const distance = above > 0 ? -above : Math.max(0, below)
      if (distance) scrollView.scrollTo({ y: scrollPosition.get() + distance, animated: true })
    })
  })
