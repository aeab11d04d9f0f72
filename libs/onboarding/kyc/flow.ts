import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import type { KycField } from './fields'

/** A questionnaire of the exchange, or terms that it asks the user to accept. */
export interface KycFlow extends KycFlowRecord {
  readonly fields: readonly KycField[]
  /** Nothing else goes on until it is answered. */
  readonly blocking: boolean
  /** Who fails now gets no other try. */
  readonly isLastAttempt: boolean
  /** What the user has to do first: "disable-settings-lock", "contact-support". */
  readonly userAction?: string
  /** Tells the versions of a flow apart. */
  readonly hash: string
}

/** What the exchange didn't like about the answers. */
export interface KycSubmissionError {
  readonly errorClass: string
  readonly field: string | null
  readonly msg: string | null
  readonly severity: string
  readonly type: string
}

/**
 * How the sending of the answers went: "FAIL" when the exchange has refused them, "ERROR" when nobody knows. Who has acted
 * on the result sets it back to "NOT_SET".
 */
export interface KycSubmitResult {
  readonly flowId: string
  readonly flowType: string
  readonly flowTitle: string
  readonly flowHash: string
  readonly result: 'NOT_SET' | 'LOADING' | 'SUCCESS' | 'FAIL' | 'ERROR'
  readonly apiErrors?: readonly KycSubmissionError[]
}

/** One question of a knowledge test, as it turned out. */
export interface KycSubmissionCategory {
  readonly text: string
  readonly isCorrectAnswer: boolean
}
