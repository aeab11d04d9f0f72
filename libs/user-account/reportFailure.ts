import { describeUnexpected } from '@veltra/app-shared/recordError'
import type { Action } from '@veltra/framework/createAction'
import { errorReporting } from '@veltra/platform/errorReporting'

/** Reports that something the whole app needs could not be loaded. */
export const reportFailure = (error: unknown, { type }: Action) => {
  const failure = describeUnexpected(error)
  if (!failure) return
  errorReporting.captureMessage(`[User Account]: Action: ${type} Error: ${failure.message ?? ''}`, {
    level: 'error',
    extra: { error: failure, action: type },
  })
}
