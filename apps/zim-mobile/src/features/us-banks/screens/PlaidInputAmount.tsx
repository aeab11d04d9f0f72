import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { InputAmountView } from '@veltra/common-components/input-amount'
import { BankRequiresReauthorizationBanner } from '@veltra/funding/components/BankRequiresReauthorizationBanner'
import { selectedBankAccountSelector } from '@veltra/funding/plaidUS/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { BankAccountCard } from '../components/BankAccountCard'
import { useDepositAmount } from '../hooks/useDepositAmount'
import { useRenewConnection } from '../hooks/useRenewConnection'

/** How much comes from the linked bank. */
export const PlaidInputAmount = () => {
  const { navigate, goBack } = useNavigation()
  const params = useParams<Routes.PlaidInputAmount>()
  const { assetId } = params
  const { bank, account } = useSelector(selectedBankAccountSelector) ?? {}
  const { amount, setAmount, error, infoList } = useDepositAmount(assetId)
  const renewal = useRenewConnection({ context: 'deposit-input', params })
  const needsReauthorization = bank?.status === 'needs_update'

  const review = () => {
    const value = Number(amount)
    if (!value) return
    trackEvent('Plaid: Input amount', { amount: value, assetId })
    navigate(Routes.PlaidConfirmDeposit, { assetId, amount: value })
  }
  return (
    <InputAmountView
      asset={getCommonAssetName(assetId)}
      descriptionKey="Funding.deposit"
      reviewButtonKey="Funding.deposit"
      amount={amount}
      setAmount={setAmount}
      errorText={error}
      infoList={infoList}
      // Without an account there is nothing to review.
      reviewPressDisabled={!!error || needsReauthorization || !account}
      onReviewPress={review}
      onBack={() => {
        trackEvent('Plaid: Input amount cancel', { assetId })
        goBack()
      }}
    >
      <BankAccountCard
        bank={bank}
        account={account}
        onPress={() => navigate(Routes.PlaidBankAccountsPanel, { assetId })}
      />
      {needsReauthorization && (
        <BankRequiresReauthorizationBanner
          name={bank.institution_name}
          itemId={bank.item_id}
          onReauthorizePress={itemId => {
            renewal.track(itemId)
            renewal.open(itemId)
          }}
        />
      )}
    </InputAmountView>
  )
}
