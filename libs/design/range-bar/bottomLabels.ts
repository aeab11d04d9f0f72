/** A label begins at its point, or ends there. */
export type LabelAlign = 'flex-start' | 'flex-end'

/**
 * Positions are the left edges of the labels, in points from the start of the bar, whichever side
 * is aligned.
 */
export type BottomLabelsPositions = {
  startLabelPosition: number
  endLabelPosition: number
  startLabelAlign: LabelAlign
  endLabelAlign: LabelAlign
  /** The end label hangs from a longer line, below the start label. */
  needsCurrentPriceLine: boolean
  /** The start label lies over that line. */
  isOverlap?: boolean
}

/**
 * Finds the left edge: a label 50 wide that ends at 270 begins at 220.
 */
const place = (point: number, width: number, align: LabelAlign) =>
  align === 'flex-start' ? point : point - width

/**
 * `right` is where the label would end if it began at its point.
 */
const chooseAlign = (point: number, width: number, right: number, barWidth: number, other: number) => {
  // Comes first, since a label ending here would stick out before the bar. It wins over the other
  // label, so points 15 and 30 both begin at their points and may overlap.
  if (point < width) return 'flex-start'
  // Only the label further left can run across the other point, so it is the one that gives way.
  const isCrossingOther = point < other && right > other
  return right > barWidth || isCrossingOther ? 'flex-end' : 'flex-start'
}

/**
 * Each side is chosen from the other's point, not from the other's chosen side, so the order of
 * the two calls doesn't matter.
 */
export const getBottomLabelsPositionsWhenNotEqual = (
  startPosition: number,
  startLabelWidth: number,
  startLabelRight: number,
  width: number,
  endPosition: number,
  endLabelWidth: number,
  endLabelRight: number,
) => {
  const startLabelAlign = chooseAlign(startPosition, startLabelWidth, startLabelRight, width, endPosition)
  const endLabelAlign = chooseAlign(endPosition, endLabelWidth, endLabelRight, width, startPosition)
  return {
    startLabelAlign,
    endLabelAlign,
    startLabelPosition: place(startPosition, startLabelWidth, startLabelAlign),
    endLabelPosition: place(endPosition, endLabelWidth, endLabelAlign),
  } as const
}

/**
 * Tells whether the line at the end point runs through the start label, not whether the two
 * labels' boxes meet.
 */
export const isBottomLabelsOverlap = (
  startLabelAlign: LabelAlign,
  endLabelAlign: LabelAlign,
  startLabelPosition: number,
  endLabelPosition: number,
  startLabelWidth: number,
  endLabelWidth: number,
) => {
  if (startLabelAlign !== endLabelAlign) return false
  // Gets the point back from the left edge: a label 60 wide at 180 that ends at its point has it
  // at 240. A start label from 220 to 270 lies over that.
  const endPoint = endLabelAlign === 'flex-start' ? endLabelPosition : endLabelPosition + endLabelWidth
  return startLabelPosition < endPoint && startLabelPosition + startLabelWidth > endPoint
}

interface BottomLabelsLayout {
  width: number
  startPosition: number
  startLabelWidth: number
  endPosition: number
  endLabelWidth: number
}

export const getBottomLabelsPositions = ({
  width,
  startPosition,
  startLabelWidth,
  endPosition,
  endLabelWidth,
}: BottomLabelsLayout): BottomLabelsPositions => {
  const startLabelRight = startPosition + startLabelWidth
  const endLabelRight = endPosition + endLabelWidth

  // Labels at one point share a side, so that they line up under each other. At 270 on a bar of
  // 300, widths 50 and 60 reach 320 and 330, so both end there, beginning at 220 and 210.
  // `isOverlap` stays undefined, as there is no line to break.
  if (startPosition === endPosition) {
    const align = Math.max(startLabelRight, endLabelRight) > width ? 'flex-end' : 'flex-start'
    return {
      startLabelAlign: align,
      endLabelAlign: align,
      startLabelPosition: place(startPosition, startLabelWidth, align),
      endLabelPosition: place(endPosition, endLabelWidth, align),
      needsCurrentPriceLine: false,
    }
  }

  const labels = getBottomLabelsPositionsWhenNotEqual(
    startPosition,
    startLabelWidth,
    startLabelRight,
    width,
    endPosition,
    endLabelWidth,
    endLabelRight,
  )
  return {
    ...labels,
    needsCurrentPriceLine: true,
    isOverlap: isBottomLabelsOverlap(
      labels.startLabelAlign,
      labels.endLabelAlign,
      labels.startLabelPosition,
      labels.endLabelPosition,
      startLabelWidth,
      endLabelWidth,
    ),
  }
}
