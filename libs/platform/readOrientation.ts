/** How the phone is held, whatever the app's screens do about it. Left: turned so that its top points left. */
export type DeviceOrientation = 'portrait' | 'portraitUpsideDown' | 'landscapeLeft' | 'landscapeRight'

/** Below this a phone lies too flat to have an upright side. */
const MIN_PULL = 0.4
/** By how much the pull along one side must outweigh that along the other. In between nothing changes. */
const CLEARLY = 1.7

/**
 * Tells from the pull of gravity along the screen's axes (x to its right, y to its top, in g) which side is down. Nothing
 * for a phone that lies flat or is held askew.
 */
export const readOrientation = ({ x, y }: { x: number; y: number }): DeviceOrientation | undefined => {
  const [across, along] = [Math.abs(x), Math.abs(y)]
  if (Math.max(across, along) < MIN_PULL) return undefined
  if (along > across * CLEARLY) return y < 0 ? 'portrait' : 'portraitUpsideDown'
  if (across > along * CLEARLY) return x < 0 ? 'landscapeLeft' : 'landscapeRight'
  return undefined
}
