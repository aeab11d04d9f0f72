import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { InputAmountView } from '@veltra/common-components/input-amount/InputAmountView'
import { LoadNotice } from '@veltra/common-components/list-state'
import { useTranslation } from 'react-i18next'
import { PayPalAccountSelectButton } from '@veltra/funding/components/PayPalAccountSelectButton'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { usePayPalAmount } from './usePayPalAmount'

/** How much is deposited, and from which account. */
export const PayPalInputAmount = () => {
  const { t } = useTranslation()
  const { navigate, goBack: back } = useNavigation()
  const { assetId, account, ...form } = usePayPalAmount()
  return (
    <InputAmountView
      asset={getCommonAssetName(assetId)}
      descriptionKey="Funding.deposit"
      reviewButtonKey="Funding.deposit"
      amount={form.amount}
      setAmount={form.setAmount}
      errorText={form.errorText}
      infoList={form.infoList}
      reviewPressDisabled={form.isReviewDisabled}
      onReviewPress={form.review}
      onBack={() => {
        trackEvent('PayPal: Input amount cancel', { assetId })
        back()
      }}
    >
      {form.hasFailed && <LoadNotice texts={[t('Components.listState.failed')]} onRetry={form.reload} />}
      <PayPalAccountSelectButton
        accountId={account?.account_id ?? ''}
        name={account?.name ?? ''}
        // The last one may have been removed elsewhere.
        onPress={() =>
          navigate(form.hasAccounts ? Routes.PayPalAccountsPanel : Routes.PayPalConnect, { assetId })
        }
      />
    </InputAmountView>
  )
}
