import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { intendedBeneficiaryEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { Notification } from '@veltra/design/notification'
import { isFidorBannerVisibleSelector } from '@veltra/market-data/pairs/pairFacts'
import { isFidor } from '@veltra/funding/methodTexts'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { getExceedsIntendedBeneficiaryThreshold } from './getExceedsIntendedBeneficiaryThreshold'
import { useWithdrawalReview } from './useWithdrawalReview'
import { WithdrawalConfirmationView } from './WithdrawalConfirmationView'

/** The last look at a withdrawal before the money leaves. */
export const WithdrawalConfirmation = () => {
  const { t } = useTranslation()
  const { assetId, amount } = useParams<Routes.WithdrawalConfirmation>()
  const { isOver, isSending, method, ...view } = useWithdrawalReview()
  const isFidorUser = useSelector(isFidorBannerVisibleSelector)
  const isBeneficiaryAsked = useSelector(intendedBeneficiaryEnabledSelector)
  useBlockScreenWhileLoading(isSending)

  if (isOver) return null
  return (
    <WithdrawalConfirmationView
      {...view}
      assetId={assetId}
      method={method}
      isSending={isSending}
      isFidorBannerVisible={isFidorUser && isFidor(method?.name)}
    >
      {isBeneficiaryAsked && method && getExceedsIntendedBeneficiaryThreshold(method, String(amount)) && (
        <Notification text={t('Funding.withdrawWarnings.intendedBeneficiary')} />
      )}
    </WithdrawalConfirmationView>
  )
}
