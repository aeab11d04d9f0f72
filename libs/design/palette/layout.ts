/** The metrics of the legacy components, in points; their spacing comes in whole multiples of `SPACING`. */
export const layout = { SPACING: 4, BORDER_RADIUS: 8 }
