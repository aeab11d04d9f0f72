import { createAction } from '@veltra/framework/createAction'
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** How the user's declaration stands that margin trading needs in some countries. */
export type MarginEligibilityStatus =
  'NOT_REQUIRED' | 'NOT_ENROLLED' | 'APPROVED' | 'SHUTOFF_PENDING' | 'REJECTED' | 'PENDING'

type Certification = 'not_rejected' | (string & {})

/** As what a Canadian client has been certified. */
export interface CanadaClientCertificationStatus {
  /** "some_unset" while a question is still open, and for all who are asked none. */
  readonly aggregate: 'some_unset' | (string & {})
  readonly details: Readonly<Partial<Record<'permitted' | 'accredited' | 'eligible', Certification>>>
}

const NOT_CERTIFIED: CanadaClientCertificationStatus = Object.freeze({ aggregate: 'some_unset', details: {} })

export const loadMarginEligibilityDeclaration = createAction(
  'USER_ACCOUNT/LOAD_MARGIN_ELIGIBILITY_DECLARATION',
)
/** Nothing before it has been loaded. */
export const marginEligibilityStatusSelector: Selector<MarginEligibilityStatus | undefined> = toCome(
  'The declaration that margin trading needs',
  () => undefined,
)
export const canadaClientCertificationStatusSelector: Selector<CanadaClientCertificationStatus> = toCome(
  'The certification of Canadian clients',
  () => NOT_CERTIFIED,
)
