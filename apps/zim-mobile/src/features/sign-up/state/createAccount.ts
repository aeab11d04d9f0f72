import { createAction } from '@veltra/framework/createAction'
import { createLoadingSelector } from '@veltra/framework/loading'

interface CreationOptions {
  /** The screen says itself what is wrong with the user name. */
  suppressAlert?: boolean
  /** The session of the fraud-risk telemetry. */
  slid?: string
}

/** Opens an account with what the store holds of it. */
export const createAccount = createAction(
  'ONBOARDING/ACCOUNT/CREATE',
  (options: CreationOptions = {}) => options,
)

/** On whichever screen it has begun: there is only one at a time. */
export const isCreatingAccountSelector = createLoadingSelector(createAccount)
