import { useTranslation } from 'react-i18next'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { LoadNotice } from '@veltra/common-components/list-state'
import { PayPalConfirmDepositView } from './PayPalConfirmDepositView'
import { usePayPalReview } from './usePayPalReview'

/** The last look at a deposit before PayPal pays. */
export const PayPalConfirmDeposit = () => {
  const { t } = useTranslation()
  const { isOver, isSending, hasFailed, reload, view } = usePayPalReview()
  useBlockScreenWhileLoading(isSending)
  if (isOver) return null
  return (
    <PayPalConfirmDepositView {...view}>
      {hasFailed && <LoadNotice texts={[t('Components.listState.failed')]} onRetry={reload} />}
    </PayPalConfirmDepositView>
  )
}
