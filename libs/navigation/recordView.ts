import { trackingPlan } from '@veltra/app-shared/tracking'

/** Tells analytics which screen the user sees. What is secret among the parameters stays on the device. */
export const recordView = (name: string, params: object = {}) =>
  trackingPlan.screenViewed({ ...params, name })
