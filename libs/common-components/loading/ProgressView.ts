import { createPulsingView } from '../skeleton/createPulsingView'

/** Comes and goes in step with all others. */
export const ProgressView = createPulsingView({ from: 0, to: 1, periodInMs: 2000 })
