import { createSelector } from 'reselect'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import {
  canadaClientCertificationStatusSelector,
  hasAcquisitionLimitSelector,
  isDeclarationKnownSelector,
  marginEligibilityStatusSelector,
  type MarginEligibilityStatus,
} from '@veltra/user-account/marginEligibility/selectors'

/** As what a Canadian client is certified. */
export type CertificationStatusKey = 'unset' | 'permitted' | 'accredited' | 'eligible' | 'none'

const CERTIFICATIONS = ['permitted', 'accredited', 'eligible'] as const

export const certificationStatusKeySelector = createSelector(
  [canadaClientCertificationStatusSelector],
  ({ aggregate, details }): CertificationStatusKey =>
    aggregate === 'some_unset'
      ? 'unset'
      : (CERTIFICATIONS.find(name => details[name] === 'not_rejected') ?? 'none'),
)

/** Never before it is known whether the user has certified themselves already. */
export const shouldSubmitCanadaClientCertification = (state: RootState) =>
  isDeclarationKnownSelector(state) &&
  certificationStatusKeySelector(state) === 'unset' &&
  hasAcquisitionLimitSelector(state)

/** Whether the user may trade on margin, and without limits. For Canadians their certification decides. */
export const marginAndSpotEligibilityStatusSelector = (state: RootState): MarginEligibilityStatus => {
  const certification = certificationStatusKeySelector(state)
  if (certification === 'unset') return marginEligibilityStatusSelector(state) ?? 'NOT_ENROLLED'
  return certification === 'permitted' ? 'APPROVED' : 'REJECTED'
}

/** What opens for a verified user. Others have yet to declare themselves. */
const ANSWERS: Readonly<Partial<Record<MarginEligibilityStatus, Routes>>> = {
  APPROVED: Routes.MarginEligibilityApprovedPanel,
  SHUTOFF_PENDING: Routes.MarginEligibilityApprovedPanel,
  REJECTED: Routes.MarginEligibilityRejectedPanel,
}

/** Where the user learns, or declares, whether they may trade on margin. Nothing before it is known what they have declared. */
export const eligibilityPanelSelector = (state: RootState) => {
  const status = marginEligibilityStatusSelector(state)
  if (!isDeclarationKnownSelector(state) || status === 'PENDING') return undefined
  if (verificationStatusSelector(state) !== 'verified') return Routes.NotVerifiedForMarginElibilityPanel
  return (status && ANSWERS[status]) ?? Routes.SubmitMarginEligibilityDeclarationPanel
}
