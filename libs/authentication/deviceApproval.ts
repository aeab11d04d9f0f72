import { createAction } from '@veltra/framework/createAction'

/** Approves the device that waits at its sign-in, with the code from the e-mailed link. */
export const approveDeviceLongToken = createAction('AUTH/APPROVE_DEVICE_LONG_TOKEN', (token: string) => ({
  token,
}))
