import { describeUnexpected } from '@veltra/app-shared/recordError'
import { errorReporting } from '@veltra/platform/errorReporting'

/** Reports that the chat with support failed, with the name of the step. A lost connection is nothing to report. */
export const reportChatFailure = (step: string, error: unknown) => {
  const failure = describeUnexpected(error)
  if (!failure) return
  const { message, name, stack = '' } = failure
  const fingerprint = message ? [step, `"${message}"`] : [step]
  errorReporting.captureMessage(`[Zendesk In App Chat]: ${fingerprint.join(' ')}`, {
    level: 'error',
    fingerprint,
    extra: { message, parsedError: name, stack },
  })
}
