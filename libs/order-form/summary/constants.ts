/** Of the icon above an order's summary, in points. */
export const SIZE = 40
export const SUCCESS_ICON_SCALE = 1.2
