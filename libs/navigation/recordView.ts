import { trackingPlan } from '@veltra/app-shared/tracking'

/** One-time keys of links travel in parameters, as passwords do on their way to a request. */
const SECRET_PARAMS = new Set(['username', 'password', 'email', 'key', 'code', 'token', 'secret'])

/** Tells analytics which screen the user sees. */
export const recordView = (name: string, params: object = {}) => {
  const shown = Object.entries(params).filter(([param]) => !SECRET_PARAMS.has(param))
  trackingPlan.screenViewed({ ...Object.fromEntries(shown), name })
}
