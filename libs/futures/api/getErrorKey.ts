import { ApiError } from '@veltra/api/internalApi/ApiError'

interface Answer {
  errors?: { message?: string }[]
}

/** The venue's own word for why it refused, such as "INSUFFICIENT_MARGIN"; nothing when it gave none. */
export const readRefusal = (error: unknown) => {
  try {
    const { errors } = JSON.parse((error as Error).message) as Answer
    return errors?.[0]?.message || undefined
  } catch {
    return undefined
  }
}

/** Whether the venue has refused to listen, and not what was asked: its session is over. */
export const isVenueSessionOver = (error: unknown) => error instanceof ApiError && error.code === 401

export const getErrorKey = (error: unknown) =>
  isVenueSessionOver(error) ? 'SESSION_OVER' : (readRefusal(error) ?? 'GENERIC')

/** For people: never the raw answer. */
export const getErrorMessage = (error: unknown) => {
  const reason = readRefusal(error)
  if (reason) return reason
  return error instanceof ApiError || !(error instanceof Error) ? 'GENERIC' : error.message
}

const REFUSED = 400

/** The venue refuses some orders with the status of a success. */
export const refuseOnErrors = <Result extends Answer>(answer: Result): Result => {
  if (answer?.errors?.length) throw new ApiError(JSON.stringify(answer), REFUSED)
  return answer
}
