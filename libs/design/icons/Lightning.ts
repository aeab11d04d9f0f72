/*
 * Fills and strokes one bolt outline; half the 1.75 stroke falls outside, so the shape grows by
 * 0.875 units.
 */
import { createIcon } from './core/createIcon'

const shape =
  'M15.914 4a1.5 1.5 0 0 0-2.474-1.561l-9 9a1.5 1.5 0 0 0 1.06 2.561h4.002a.5 .5 0 0 1 .471 .666l-1.887 5.334a1.5 1.5 0 0 0 2.475 1.56l9-9a1.5 1.5 0 0 0-1.061-2.56h-3.997a.5 .5 0 0 1-.472-.667z'

export const Lightning = createIcon('Lightning', { solid: shape, lines: shape })
