import type { LayoutRectangle, ViewStyle } from 'react-native'
import type { EdgeInsets } from 'react-native-safe-area-context'

/** Between the menu and what opened it, and between the menu and the edges of the screen. */
const GAP = 4
const MARGIN = 8

export const MIN_WIDTH = 192

/** The free area beside the anchor in which the menu lies: below it where the menu fits, else on the larger side. */
export const placeMenu = (
  anchor: LayoutRectangle,
  menuHeight: number,
  screen: { width: number; height: number },
  insets: EdgeInsets,
): { area: ViewStyle; room: number } => {
  const top = insets.top + MARGIN
  const bottom = insets.bottom + MARGIN
  const anchorEnd = anchor.x + anchor.width
  const anchorBottom = anchor.y + anchor.height
  const roomAbove = anchor.y - GAP - top
  const roomBelow = screen.height - bottom - GAP - anchorBottom
  const isBelow = menuHeight <= roomBelow || roomBelow >= roomAbove
  const isAtEnd = anchor.x + anchorEnd > screen.width

  const area: ViewStyle = {
    ...(isBelow
      ? { top: anchorBottom + GAP, bottom, justifyContent: 'flex-start' }
      : { top, height: roomAbove, justifyContent: 'flex-end' }),
    ...(isAtEnd
      ? { left: MARGIN, width: Math.max(anchorEnd - MARGIN, MIN_WIDTH), alignItems: 'flex-end' }
      : {
          left: Math.min(anchor.x, screen.width - MARGIN - MIN_WIDTH),
          right: MARGIN,
          alignItems: 'flex-start',
        }),
  }
  return { area, room: isBelow ? roomBelow : roomAbove }
}
