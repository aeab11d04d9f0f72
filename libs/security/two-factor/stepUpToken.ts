import { getExchangeTime } from '@veltra/api/exchangeTime'
import type { createStepUpToken } from '@veltra/api/operations/stepUp'

type Answer = Awaited<ReturnType<typeof createStepUpToken>>['data']

/** Proves for a while that the user has just given a second factor. Keep it out of addresses, logs and storage. */
export type StepUpToken = Answer['result'] & {
  /** Seconds since the epoch. */
  expires?: number
}

export const isStepUpTokenValid = (stepUp?: StepUpToken): stepUp is StepUpToken =>
  !!stepUp?.token && (stepUp.expires === undefined || stepUp.expires * 1000 > getExchangeTime())
