/** Of the title row, in points. */
export const NAV_BAR_MIN_HEIGHT = 56
