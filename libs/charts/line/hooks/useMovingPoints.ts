import { useLayoutEffect, useRef, useState } from 'react'

const DURATION = 300

/** The value at each of `count` places, which is near the old one where there were more or fewer. */
const resample = (values: readonly number[], count: number) =>
  Array.from({ length: count }, (_, index) => {
    const place = count > 1 ? (index / (count - 1)) * (values.length - 1) : 0
    return values[Math.round(place)]!
  })

/** Goes from the old points to the new ones, frame by frame. */
export const useMovingPoints = (points: readonly number[], isAnimated: boolean) => {
  const [moving, setMoving] = useState<readonly number[]>()
  const shown = useRef(points)

  // Before the browser paints: the new points must not flash up first.
  useLayoutEffect(() => {
    const from = shown.current
    shown.current = points
    if (!isAnimated || from === points || from.length === 0) return setMoving(undefined)
    const start = resample(from, points.length)
    const startedAt = performance.now()
    let frame = 0
    const move = () => {
      const share = Math.min(1, (performance.now() - startedAt) / DURATION)
      shown.current = points.map((value, index) => start[index]! + (value - start[index]!) * share)
      setMoving(share < 1 ? shown.current : undefined)
      if (share < 1) frame = requestAnimationFrame(move)
    }
    move()
    return () => cancelAnimationFrame(frame)
  }, [points, isAnimated])

  return moving ?? points
}
