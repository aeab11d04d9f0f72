import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { SuccessView } from '@veltra/common-components/transfer-views'
import { Text } from '@veltra/design/text'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useShowBalance } from '@veltra/funding/results/useShowBalance'
import { useWithdrawalStanding } from '@veltra/funding/withdrawals/useWithdrawalStanding'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { accountIibanSelector } from '@veltra/user-account/identity'
import { getMode, WAYS } from '../ways'

/** The exchange has taken the request; the rest happens in the user’s mail. */
export const InteracSuccess = () => {
  const { t } = useTranslation()
  const { assetId, amount, method, formattedAmount, email, referenceId } = useParams<Routes.InteracSuccess>()
  const accountIiban = useSelector(accountIibanSelector)
  const mode = getMode(method)
  const { event, successTitle, successBody } = WAYS[mode]
  // That of the exchange comes first.
  const standing = useWithdrawalStanding(mode === FundingMode.Withdraw ? referenceId : undefined)
  useEffectOnce(() => trackEvent(`${event} Success`, { assetId, amount, accountIiban }))
  const showBalance = useShowBalance(assetId)
  return (
    <SuccessView
      assetId={assetId}
      amount={formattedAmount}
      title={t(successTitle)}
      body={
        <Text tone="neutral" textAlign="center">
          {t(standing === 'Initiated' ? 'Funding.withdrawalAwaitsMail' : successBody, { email })}
        </Text>
      }
      onClose={showBalance}
    />
  )
}
