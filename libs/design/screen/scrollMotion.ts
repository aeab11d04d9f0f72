/** The scrolled distance over which a header becomes solid: short enough for no text to show through it. */
const FADE_DISTANCE = 8

export const fadeInWithScroll = (position: number) => {
  'worklet'
  return { opacity: Math.min(1, Math.max(0, position / FADE_DISTANCE)) }
}
