export interface Insets {
  top?: number
  bottom?: number
  left?: number
  right?: number
}

export interface Size {
  width: number
  height: number
}

export interface Point {
  x: number
  y: number
}

/** The smallest and the largest value. A spread call fails on the thousands of points of a deep order book. */
export const getExtent = (values: readonly number[]) => {
  let [min, max] = [values[0] ?? 0, values[0] ?? 0]
  for (const value of values) {
    if (value < min) min = value
    if (value > max) max = value
  }
  return { min, max }
}

/** Values that are all the same lie in the middle of the range. */
export const createScale = ({ min, max }: { min: number; max: number }, start: number, end: number) => {
  const range = max - min
  return (value: number) => start + (end - start) * (range ? (value - min) / range : 0.5)
}

/** From values to positions in a box, the highest value at the top. */
export const createBoxScale = (
  points: readonly Point[],
  { width, height }: Size,
  { top = 0, bottom = 0, left = 0, right = 0 }: Insets = {},
) => {
  const toX = createScale(getExtent(points.map(({ x }) => x)), left, width - right)
  const toY = createScale(getExtent(points.map(({ y }) => y)), height - bottom, top)
  return { toX, toY }
}
