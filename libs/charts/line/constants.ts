import { Dimensions } from 'react-native'

/** The chart's width until it is laid out. */
export const WINDOW_WIDTH = Dimensions.get('window').width

export const DEFAULT_LINE_CHART_HEIGHT = 174

/** How long a finger rests on the chart before it scrubs, in milliseconds. */
export const DELAY = 150

/** What the label takes at the top, above the scrubber's line. */
export const LINE_HEIGHT = 20

/** The diameter of the dots. */
export const INDICATOR_SIZE = 9

/** Where the dots of the highest and of the lowest value begin. */
export const DOT_RANGE = { top: 20.5, bottom: 144.5 }

/** Lets the line run through the middle of the dots. */
export const SCRUBBER_CHART_INSET = {
  top: DOT_RANGE.top + INDICATOR_SIZE / 2,
  bottom: DEFAULT_LINE_CHART_HEIGHT - DOT_RANGE.bottom - INDICATOR_SIZE / 2,
}

export const MAX_BAR_WIDTH = 20
