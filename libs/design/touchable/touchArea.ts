/** The height and width, in points, that a finger hits for sure. */
const TOUCH_SIZE = 44

/** How far a lower control takes presses beyond each of its edges. */
export const getTouchMargin = (size: number) => Math.max(0, (TOUCH_SIZE - size) / 2)
