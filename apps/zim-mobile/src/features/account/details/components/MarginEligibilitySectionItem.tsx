import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Trade } from '@veltra/design/icons/Trade'
import { Text } from '@veltra/design/text'
import { useRefetchEligibilityStatus } from '@veltra/margin/account/useRefetchEligibilityStatus'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import {
  marginEligibilityStatusSelector,
  type MarginEligibilityStatus,
} from '@veltra/user-account/marginEligibility/selectors'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { isMarginEligibilityVisible } from '../../visibility'

/** What opens for a verified user. Others have yet to declare themselves. */
const PANELS = {
  APPROVED: Routes.MarginEligibilityApprovedPanel,
  SHUTOFF_PENDING: Routes.MarginEligibilityApprovedPanel,
  REJECTED: Routes.MarginEligibilityRejectedPanel,
} as const satisfies Partial<Record<MarginEligibilityStatus, Routes>>

const getPanel = (status?: MarginEligibilityStatus) =>
  status && status in PANELS
    ? PANELS[status as keyof typeof PANELS]
    : Routes.SubmitMarginEligibilityDeclarationPanel

/** Whether the user may trade on margin, where a law asks for a declaration. */
export const MarginEligibilitySectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const status = useSelector(marginEligibilityStatusSelector)
  const isVerified = useSelector(verificationStatusSelector) === 'verified'
  useRefetchEligibilityStatus()
  if (!useSelector(isMarginEligibilityVisible)) return null

  const name = status === 'APPROVED' ? 'certified' : status?.toLowerCase()
  const panel = isVerified ? getPanel(status) : Routes.NotVerifiedForMarginElibilityPanel
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={Trade} tone="neutral" />}
      title={t('Account.settings.accountDetails.items.marginEligibility')}
      right={
        <Text type="body2" tone="neutral">
          {name && t(`Account.settings.marginEligibility.statuses.${name}`)}
        </Text>
      }
      // No form before it is known what the user has declared.
      onPress={!status || status === 'PENDING' ? undefined : () => navigate(panel)}
    />
  )
}
