import { useTranslation } from 'react-i18next'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { SuccessView } from '@veltra/common-components/transfer-views'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import { withdrawalMethodFromMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { useIsMailAwaited } from '@veltra/funding/withdrawals/useIsMailAwaited'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useNavigateToTransactionHistory } from '@veltra/portfolio/history/useNavigateToTransactionHistory'

interface WithdrawalSuccessViewProps {
  assetId: string
  /** What arrives, formatted. */
  amount: string
  withdrawalMethod?: Pick<WithdrawalMethod, 'name'>
  isFiat: boolean
  /** The user has to answer a mail before anything leaves. Undefined while nobody knows. */
  isMailAwaited: boolean | undefined
  onClose: () => void
  navigateToWithdrawalDetails: () => void
}

export const WithdrawalSuccessView = ({
  assetId,
  amount,
  withdrawalMethod,
  isFiat,
  isMailAwaited,
  onClose,
  navigateToWithdrawalDetails,
}: WithdrawalSuccessViewProps) => {
  const { t } = useTranslation()
  const isSent = withdrawalMethod?.name === BITCOIN_LIGHTNING_NETWORK && isMailAwaited === false
  const getBody = () => {
    if (isMailAwaited) return 'Funding.withdrawalAwaitsMail'
    if (isSent) return 'Funding.WithdrawalSuccessBitcoinLightningDescription_1'
    return isFiat ? 'Funding.WithdrawalSuccessDescription_1' : undefined
  }
  const body = getBody()
  return (
    <SuccessView
      assetId={assetId}
      amount={amount}
      title={t(isSent ? 'Funding.withdrawalSuccessful' : 'Funding.withdrawalInitiated')}
      body={
        body && (
          <Text tone="neutral" textAlign="center">
            {t(body)}
          </Text>
        )
      }
      onClose={onClose}
      onViewTransactionHistory={navigateToWithdrawalDetails}
    />
  )
}

/** The exchange has taken the withdrawal; the stack holds nothing else, so nobody gets back into it. */
export const WithdrawalSuccess = () => {
  const { assetId, amount, address, referenceId } = useParams<Routes.WithdrawalSuccess>()
  const { navigate } = useNavigation()
  const showHistory = useNavigateToTransactionHistory()
  const ofWithdrawal = { assetName: assetId, method: address.method }
  return (
    <WithdrawalSuccessView
      assetId={assetId}
      amount={String(amount)}
      withdrawalMethod={useParameterizedSelector(withdrawalMethodFromMethodsSelector, ofWithdrawal)}
      isFiat={useParameterizedSelector(isFiatAssetSelector, ofWithdrawal)}
      isMailAwaited={useIsMailAwaited(referenceId)}
      onClose={() => navigate(Routes.Root)}
      navigateToWithdrawalDetails={() => {
        trackEvent('Withdrawal: Go To Transaction History')
        showHistory()
      }}
    />
  )
}
