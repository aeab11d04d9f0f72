import type { PanelPosition } from './types'

/** How far a panel has moved down from where it is fully open, in points. */
export type Offsets = Readonly<Record<PanelPosition, number>>

const FASTEST_SECONDS_AHEAD = 0.15

export const getOffsets = (gaps: readonly number[], height: number): Offsets => ({
  full: 0,
  tip: Math.max(...gaps) - Math.min(...gaps),
  hidden: height,
})

/** Where a panel comes to rest that is let go while it moves: the place nearest to where it was about to be. */
export const findRestingPosition = (offsets: Offsets, offset: number, velocity: number): PanelPosition => {
  'worklet'
  const target = offset + velocity * FASTEST_SECONDS_AHEAD
  const positions: PanelPosition[] = ['full', 'tip', 'hidden']
  let nearest: PanelPosition = 'full'
  for (const position of positions) {
    if (Math.abs(offsets[position] - target) < Math.abs(offsets[nearest] - target)) nearest = position
  }
  return nearest
}

export const MIN_FREE_GAP = 16

interface NaturalSize {
  windowHeight: number
  /** Of content, header and footer; undefined while one isn't measured. */
  heights: readonly (number | undefined)[]
  /** What the window's edges take, in points. */
  insets: number
}

/** The space above a panel that is as high as what it holds; undefined until everything is measured. */
export const getFreeGap = ({ windowHeight, heights, insets }: NaturalSize) => {
  if (heights.some(height => height === undefined)) return undefined
  const total = heights.reduce<number>((sum, height) => sum + (height ?? 0), insets)
  return Math.max(MIN_FREE_GAP, windowHeight - total)
}
