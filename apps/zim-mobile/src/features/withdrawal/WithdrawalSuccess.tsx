import { useTranslation } from 'react-i18next'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { SuccessView } from '@veltra/common-components/transfer-views'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import { finishedStatus, type TransferStatus } from '@veltra/funding/transferStatus'
import { withdrawalMethodFromMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { useWithdrawalStanding } from '@veltra/funding/withdrawals/useWithdrawalStanding'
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
  /** Undefined while nobody knows. */
  standing: TransferStatus | undefined
  onClose: () => void
  navigateToWithdrawalDetails: () => void
}

export const WithdrawalSuccessView = ({
  assetId,
  amount,
  withdrawalMethod,
  isFiat,
  standing,
  onClose,
  navigateToWithdrawalDetails,
}: WithdrawalSuccessViewProps) => {
  const { t } = useTranslation()
  const hasFailed = standing !== 'Success' && finishedStatus.includes(standing)
  // The user has to answer a mail before anything leaves.
  const isMailAwaited = standing === 'Initiated'
  const isSent = withdrawalMethod?.name === BITCOIN_LIGHTNING_NETWORK && !!standing && !isMailAwaited
  const getTitle = () => {
    if (hasFailed) return 'Funding.withdrawalFailedAlertTitle'
    return isSent ? 'Funding.withdrawalSuccessful' : 'Funding.withdrawalInitiated'
  }
  const getBody = () => {
    if (hasFailed) return 'Funding.withdrawalFailedAlertDescription'
    if (isMailAwaited) return 'Funding.withdrawalAwaitsMail'
    if (isSent) return 'Funding.WithdrawalSuccessBitcoinLightningDescription_1'
    return isFiat ? 'Funding.WithdrawalSuccessDescription_1' : undefined
  }
  const body = getBody()
  return (
    <SuccessView
      assetId={assetId}
      amount={amount}
      title={t(getTitle())}
      hasFailed={hasFailed}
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
      standing={useWithdrawalStanding(referenceId)}
      onClose={() => navigate(Routes.Root)}
      navigateToWithdrawalDetails={() => {
        trackEvent('Withdrawal: Go To Transaction History')
        showHistory()
      }}
    />
  )
}
