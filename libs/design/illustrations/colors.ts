import type { Themed } from '../theme'
import { color } from '../tokens/colors'

const { black, green, purple, red, white, yellow } = color

/** Nothing else paints a picture, so that all are of one kind. */
const PAINTS = {
  /** Of paper, screens and cards. */
  surface: white.pure,
  /** What is written or drawn on a surface. */
  line: purple[200],
  main: purple[500],
  soft: purple[300],
  /** A sign on the main colour, and one on gold. */
  mark: white.pure,
  ink: purple[900],
  gold: yellow[200],
  positive: green[300],
  negative: red[400],
  /** Lies over the half of an object that the light doesn't reach. */
  dim: black['opacity-16'],
}

export type PictureColors = typeof PAINTS & {
  backdrop: string
  /** On the backdrop, the way that something still has to go. */
  track: string
}

export const PICTURE_COLORS: Themed<PictureColors> = {
  light: { ...PAINTS, backdrop: purple[100], track: purple[200] },
  dark: { ...PAINTS, surface: purple[100], line: purple[300], backdrop: purple[900], track: purple[700] },
}
