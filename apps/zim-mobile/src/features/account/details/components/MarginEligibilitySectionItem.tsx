import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Trade } from '@veltra/design/icons/Trade'
import { Text } from '@veltra/design/text'
import { eligibilityPanelSelector } from '@veltra/margin/account/eligibility'
import { useRefetchEligibilityStatus } from '@veltra/margin/account/useRefetchEligibilityStatus'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { marginEligibilityStatusSelector } from '@veltra/user-account/marginEligibility/selectors'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { isMarginEligibilityVisible } from '../../visibility'

/** Whether the user may trade on margin, where a law asks for a declaration. */
export const MarginEligibilitySectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const status = useSelector(marginEligibilityStatusSelector)
  const panel = useSelector(eligibilityPanelSelector)
  useRefetchEligibilityStatus()
  if (!useSelector(isMarginEligibilityVisible)) return null

  const name = status === 'APPROVED' ? 'certified' : status?.toLowerCase()
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={Trade} />}
      title={t('Account.settings.accountDetails.items.marginEligibility')}
      right={
        <Text type="body2" tone="neutral">
          {name && t(`Account.settings.marginEligibility.statuses.${name}`)}
        </Text>
      }
      onPress={panel && (() => navigate(panel))}
    />
  )
}
