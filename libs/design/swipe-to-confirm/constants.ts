import { color } from '../tokens/colors'

/** In milliseconds; every animation of the control is a part or a multiple of it. */
export const DURATION = 250

export const HANDLE = 48
export const SPACING = 4
/** The height of the track, which also is its width once it has shrunk to the handle. */
export const SIZE = HANDLE + 2 * SPACING

export const SWIPE_CONTAINER_WIDTH = '100%'
export const SWIPE_CONTAINER_MAX_WIDTH = 480

const { purple, red } = color

export const SWIPE_COLORS = {
  primary: { track: purple['opacity-16'], gradient: purple['opacity-40'], handle: purple[500] },
  negative: { track: red['opacity-24'], gradient: red['opacity-40'], handle: red[500] },
}

export type SwipeTone = keyof typeof SWIPE_COLORS
