/** The design system also serves a sibling app for consumers; the build fixes which of the two this is. */
export const isZim: boolean = true
export const isConsumer: boolean = !isZim
