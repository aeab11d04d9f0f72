import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Badge } from '@veltra/design/badge'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { Tier, useTierVerified } from '@veltra/onboarding/tiers'
import type { VerificationStatus } from '@veltra/onboarding/verification'
import { isAccountDetailsLoading } from '../visibility'

/** For what the user may do, the first tiers count as verified. */
export const isVerifiedWith = (tier: Tier, status?: VerificationStatus) =>
  status === 'verified' || tier === Tier.Starter || tier === Tier.Express

const TEXTS = 'Account.settings.accountDetails.verificationStatus'

const BADGES = {
  actionRequired: { tone: 'warning', text: 'actionRequired', fullText: 'actionRequired' },
  pending: { tone: 'neutral', text: 'verifying', fullText: 'verifying' },
  failed: { tone: 'negative', text: 'failed', fullText: 'failedFull' },
  notStarted: { tone: 'warning', text: 'notStarted', fullText: 'notStarted' },
} as const

interface VerificationStatusBadgeProps {
  verificationStatus?: VerificationStatus
  fullText?: boolean
}

export const VerificationStatusBadge = ({
  verificationStatus: status = 'notLoaded',
  fullText = false,
}: VerificationStatusBadgeProps) => {
  const { t } = useTranslation()
  const { tier, title } = useTierVerified()
  const isLoading = useSelector(isAccountDetailsLoading)

  if (status !== 'actionRequired' && isVerifiedWith(tier, status)) {
    return (
      <Text type="body2" tone="neutral">
        {title}
      </Text>
    )
  }
  // What the user has to do or to wait for stays in view while it is checked again.
  if (isLoading && status !== 'actionRequired' && status !== 'pending') return <LoadingSpinner />
  if (status === 'notLoaded' || status === 'verified') return null
  const badge = BADGES[status]
  return <Badge tone={badge.tone} size="md" text={t(`${TEXTS}.${badge[fullText ? 'fullText' : 'text']}`)} />
}
