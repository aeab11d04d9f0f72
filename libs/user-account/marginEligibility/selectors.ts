import { createSelector } from 'reselect'
import type { AccountProfile, UserDeclaration } from '@veltra/api/operations/accountRecords'
import { canadaAcquisitionLimitSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { RootState } from '@veltra/framework/state'
import { accountProfileCountrySelector, accountProfileSelector } from '../identity'
import type { MarginEligibilityDeclaration } from './cases'
import { isDeclarationRequiredInCountry } from './sentences'

/** How the user's declaration stands that margin trading needs in some countries. */
export type MarginEligibilityStatus =
  'NOT_REQUIRED' | 'NOT_ENROLLED' | 'APPROVED' | 'SHUTOFF_PENDING' | 'REJECTED' | 'PENDING'

export const marginEligibilityDeclarationSelector = ({ userAccount }: RootState) =>
  userAccount.marginEligibilityDeclaration

export const canadaClientCertificationSelector = ({ userAccount }: RootState) =>
  userAccount.canadaClientCertification

const declarationSelector = (state: RootState) => marginEligibilityDeclarationSelector(state).result

const STATUSES: Readonly<Record<string, MarginEligibilityStatus | undefined>> = {
  'shutoff-pending': 'SHUTOFF_PENDING',
  rejected: 'REJECTED',
  'user-rejected': 'REJECTED',
  pending: 'PENDING',
}

/** Nothing until everything that it follows from is known. */
export const getMarginEligibilityStatus = (
  { result = {} }: Pick<MarginEligibilityDeclaration, 'result'>,
  { country }: Pick<AccountProfile, 'country'> = {},
  isKnown = true,
): MarginEligibilityStatus | undefined => {
  if (!isKnown) return undefined
  const { declaration, status = '' } =
    (country === 'US'
      ? result.eligible_contract_participant
      : (result.permitted_client_canada ?? result.permitted_client_ontario)) ?? {}
  if (!isDeclarationRequiredInCountry(country) || !declaration) return 'NOT_REQUIRED'
  if (declaration === 'unset') return 'NOT_ENROLLED'
  // Who declares it may trade while the exchange still looks at it.
  if (declaration === 'enabled' && (status === 'pending' || status === 'approved')) return 'APPROVED'
  return STATUSES[status]
}

/** Whether the user has been asked, and what they answered. Until then offer them no form: they may have filled it in. */
export const isDeclarationKnownSelector = (state: RootState) => {
  const country = accountProfileCountrySelector(state)
  return !!country && (!!declarationSelector(state) || !isDeclarationRequiredInCountry(country))
}

export const marginEligibilityStatusSelector = (state: RootState) =>
  getMarginEligibilityStatus(
    marginEligibilityDeclarationSelector(state),
    accountProfileSelector(state),
    isDeclarationKnownSelector(state),
  )

// As what a Canadian client is certified

/** Whether it decides how much the user may buy. It does nowhere else, whoever has the flag. */
export const hasAcquisitionLimitSelector = (state: RootState) =>
  canadaAcquisitionLimitSelector(state) && accountProfileCountrySelector(state) === 'CA'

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

export const getCanadaClientCertificationStatus = (
  declared: UserDeclaration = {},
  country?: string,
): CanadaClientCertificationStatus => {
  if (country !== 'CA') return NOT_ASKED
  const details = {
    permitted: certify(declared.permitted_client_canada ?? declared.permitted_client_ontario),
    accredited: certify(declared.accredited_investor),
    eligible: certify(declared.eligible_investor),
  } as const
  return { aggregate: Object.values(details).includes('unset') ? 'some_unset' : 'all_set', details }
}

export const canadaClientCertificationStatusSelector = createSelector(
  [declarationSelector, accountProfileCountrySelector],
  getCanadaClientCertificationStatus,
)
