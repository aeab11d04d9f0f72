/*
 * Scales the points into the box, then lets d3 write two SVG paths over the same positions: the
 * line, and the area from it down to the bottom inset. Both use the same curve, so the area's
 * upper edge follows the line.
 */
import { area, curveLinear, line, type CurveFactory } from 'd3-shape'
import { createBoxScale, type Insets, type Point, type Size } from './scale'

export type Curve = CurveFactory

interface Shape {
  points: readonly Point[]
  size: Size
  contentInset?: Insets
  curve?: Curve
}

/** The line through the points and the area between it and the lowest value. */
export const drawShape = ({ points, size, contentInset, curve = curveLinear }: Shape) => {
  // Has to come first: the code below reads the first place without a check.
  if (points.length === 0) return { line: '', area: '' }
  const { toX, toY } = createBoxScale(points, size, contentInset)
  const { left = 0, right = 0, bottom = 0 } = contentInset ?? {}
  const places = points.map(({ x, y }) => ({ x: toX(x), y: toY(y) }))
  // A single value is a flat line.
  const [first] = places
  // With a width of 100 and side insets of 10, one point becomes a line from x 10 to x 90, at half
  // the height between the insets.
  const course =
    places.length > 1
      ? places
      : [
          { x: left, y: first!.y },
          { x: size.width - right, y: first!.y },
        ]
  const getX = ({ x }: Point) => x
  const getY = ({ y }: Point) => y
  return {
    line: line(getX, getY).digits(2).curve(curve)(course) ?? '',
    area:
      area(getX, size.height - bottom, getY)
        .digits(2)
        .curve(curve)(course) ?? '',
  }
}
