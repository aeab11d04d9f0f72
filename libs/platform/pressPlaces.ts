type Place = { x: number; y: number }

/** How far the second of two taps may lie beside the first, in points. */
const SLIP = 32

/** The latest two presses anywhere, the older one first. */
let presses: readonly Place[] = []

export const notePress = (place: Place) => {
  presses = [...presses.slice(-1), place]
}

/** Whether the latest press hit where the one before it did, as the second of two taps does. */
export const isSecondTap = () => {
  const [first, second] = presses
  return !!first && !!second && Math.hypot(second.x - first.x, second.y - first.y) < SLIP
}
