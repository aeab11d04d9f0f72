import { ScrollDivider } from './ScrollDivider'
import { useScreenScrollable } from './ScreenContext'

/** For headers that aren't a navigation bar: a line once the content has scrolled under them. */
export const ScreenScrollableHeaderDivider = () => (
  <ScrollDivider scrollPosition={useScreenScrollable().scrollPosition} />
)
