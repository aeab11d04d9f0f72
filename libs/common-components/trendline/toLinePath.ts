export const CHART_WIDTH = 64
export const CHART_HEIGHT = 32
/** Keeps the line's ends and turns within the box. */
export const INSET = 2

/** The line through the points, evenly spaced, from the lowest at the bottom to the highest at the top. */
export const toLinePath = (points: number[]) => {
  const lowest = Math.min(...points)
  const range = Math.max(...points) - lowest
  const width = CHART_WIDTH - 2 * INSET
  const height = CHART_HEIGHT - 2 * INSET
  const toY = (point: number) => INSET + height * (range ? 1 - (point - lowest) / range : 0.5)
  // A single point makes a flat line.
  const line = points.length > 1 ? points : [lowest, lowest]
  return line
    .map((point, index) => {
      const x = INSET + (width * index) / (line.length - 1)
      return `${index ? 'L' : 'M'}${x.toFixed(1)} ${toY(point).toFixed(1)}`
    })
    .join('')
}
