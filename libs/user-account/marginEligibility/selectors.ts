import { createSelector } from 'reselect'
import type { UserDeclaration } from '@veltra/api/operations/accountRecords'
import type { RootState } from '@veltra/framework/state'
import { accountProfileCountrySelector } from '../identity'
import { isDeclarationRequiredInCountry } from './sentences'

/** How the user's declaration stands that margin trading needs in some countries. */
export type MarginEligibilityStatus =
  'NOT_REQUIRED' | 'NOT_ENROLLED' | 'APPROVED' | 'SHUTOFF_PENDING' | 'REJECTED' | 'PENDING'

export const marginEligibilityDeclarationSelector = ({ userAccount }: RootState) =>
  userAccount.marginEligibilityDeclaration

const declarationSelector = (state: RootState) => marginEligibilityDeclarationSelector(state).result

const STATUSES: Readonly<Record<string, MarginEligibilityStatus | undefined>> = {
  'shutoff-pending': 'SHUTOFF_PENDING',
  rejected: 'REJECTED',
  'user-rejected': 'REJECTED',
  pending: 'PENDING',
}

export const getMarginEligibilityStatus = (
  declared: UserDeclaration = {},
  country?: string,
): MarginEligibilityStatus | undefined => {
  const { declaration, status = '' } =
    (country === 'US'
      ? declared.eligible_contract_participant
      : (declared.permitted_client_canada ?? declared.permitted_client_ontario)) ?? {}
  if (!isDeclarationRequiredInCountry(country) || !declaration) return 'NOT_REQUIRED'
  if (declaration === 'unset') return 'NOT_ENROLLED'
  // Who declares it may trade while the exchange still looks at it.
  if (declaration === 'enabled' && (status === 'pending' || status === 'approved')) return 'APPROVED'
  return STATUSES[status]
}

/** Nothing before it is known. */
export const marginEligibilityStatusSelector = (state: RootState) => {
  const country = accountProfileCountrySelector(state)
  const declared = declarationSelector(state)
  const isKnown = !!country && (!!declared || !isDeclarationRequiredInCountry(country))
  return isKnown ? getMarginEligibilityStatus(declared, country) : undefined
}

// As what a Canadian client is certified

type Certification = 'not_rejected' | 'rejected' | 'unset'

export interface CanadaClientCertificationStatus {
  /** "some_unset" while a question is still open, and for all who are asked none. */
  readonly aggregate: 'some_unset' | 'all_set'
  readonly details: Readonly<Partial<Record<'permitted' | 'accredited' | 'eligible', Certification>>>
}

const NOT_ASKED: CanadaClientCertificationStatus = Object.freeze({ aggregate: 'some_unset', details: {} })

const certify = ({
  declaration = 'unset',
  status = '',
}: NonNullable<UserDeclaration['accredited_investor']> = {}) => {
  if (declaration === 'unset') return 'unset'
  return declaration === 'disabled' || status.endsWith('rejected') ? 'rejected' : 'not_rejected'
}

export const canadaClientCertificationStatusSelector = createSelector(
  [accountProfileCountrySelector, declarationSelector],
  (country, declared = {}): CanadaClientCertificationStatus => {
    if (country !== 'CA') return NOT_ASKED
    const details = {
      permitted: certify(declared.permitted_client_canada ?? declared.permitted_client_ontario),
      accredited: certify(declared.accredited_investor),
      eligible: certify(declared.eligible_investor),
    } as const
    return { aggregate: Object.values(details).includes('unset') ? 'some_unset' : 'all_set', details }
  },
)
