import type { VerificationStatus } from '@veltra/onboarding/verification'

const DEPOSIT = 'ONBOARDING.DepositAdditionalVerification'

/** How the texts are called that go with a status. */
export const nameStatus = (status: VerificationStatus) =>
  status === 'pending' || status === 'failed' ? status : 'regular'

const nameAsset = (isFiat: boolean) => (isFiat ? 'Fiat' : 'Crypto')

export const mapVerificationStatusToTitleTextKey = (isFiat: boolean, status: VerificationStatus) =>
  `${DEPOSIT}.title${nameAsset(isFiat)}.${nameStatus(status)}`

export const mapVerificationStatusToSubtitleTextKey = (isFiat: boolean, status: VerificationStatus) =>
  `${DEPOSIT}.subtitle${nameAsset(isFiat)}.${nameStatus(status)}`
