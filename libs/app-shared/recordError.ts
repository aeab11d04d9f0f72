import { describeFailure } from '@veltra/api/errorCodes/describeFailure'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { errorReporting } from '@veltra/platform/errorReporting'

/** Parts of messages that tell of a lost network or an expected refusal. */
const EXPECTED_FAILURES = [
  'Network Error',
  'Order:Insufficient funds',
  'Network is down',
  'Network request failed',
  'Service:Unavailable',
  'Connection reset by peer',
  'Operation timed out',
  'timeout',
  'Unable to resolve host',
  'No funding method',
  'Unapproved device',
  'Approval not found',
  'Approval failed',
]

type ErrorContext = { method?: string; url?: string } & Record<string, unknown>

/** A refused request comes with the words of the exchange, which repeat what the user typed. A stack begins with them. */
const describe = (error: unknown): Partial<Error> => {
  const { message = '', name, stack } = (error ?? {}) as Partial<Error>
  const summary = describeFailure(error)
  if (summary === undefined) return { message: message || undefined, name, stack }
  return { message: summary, name, stack: stack?.replace(message, () => summary) }
}

/** What there is to report of a failure, if anything. */
export const describeUnexpected = (error: unknown) => {
  const description = describe(error)
  const isExpected = EXPECTED_FAILURES.some(expected => description.message?.includes(expected))
  return isExpected || error instanceof SessionEnded ? undefined : description
}

/** Reports an unexpected failure. */
export const recordError = (error: unknown, context: ErrorContext = {}) => {
  const description = describeUnexpected(error)
  if (!description) return
  const { message, name, stack } = description
  const fingerprint = [context.method?.toUpperCase(), context.url, message && `"${message}"`].filter(
    part => part !== undefined && part !== '',
  )
  errorReporting.captureMessage(fingerprint.join(' '), {
    level: 'error',
    fingerprint: fingerprint as string[],
    extra: {
      message,
      parsedError: name || 'Cannot parse the error',
      stack: String(stack ?? ''),
      ...context,
    },
  })
}
