import { trackingPlan } from '@veltra/app-shared/tracking'

/** Tells analytics which screen the user sees, with the few parameters that it may know. */
export const recordView = (name: string, params: object = {}) =>
  trackingPlan.screenViewed({ ...params, name })
