import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { CircleIcon } from '@veltra/design/circle-icon'
import { FileText2 } from '@veltra/design/icons/FileText2'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { isClientCertificationVisible, isMarginEligibilityVisible } from '../../visibility'

const isLastSelector = (state: RootState) =>
  !isMarginEligibilityVisible(state) && !isClientCertificationVisible(state)

export const FeeScheduleSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      isLastItem={useSelector(isLastSelector)}
      left={<CircleIcon icon={FileText2} />}
      title={t('Account.settings.accountDetails.items.feeSchedule')}
      onPress={() => navigate(Routes.FeesInfo)}
    />
  )
}
