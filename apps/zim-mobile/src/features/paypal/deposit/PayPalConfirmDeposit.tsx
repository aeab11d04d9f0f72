import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { LoadNotice } from '@veltra/common-components/list-state'
import { DepositReviewView } from '@veltra/funding/components/DepositReviewView'
import { PAYPAL_HOLD_DAYS } from '@veltra/funding/payPal/actions'
import { AmountText } from './AmountText'
import { usePayPalReview } from './usePayPalReview'

/** The last look at a deposit before PayPal pays: what it is asked for, what that costs and what arrives. */
export const PayPalConfirmDeposit = () => {
  const { t } = useTranslation()
  const [now] = useState(() => new Date())
  const { isOver, assetId, amount, fee, credited, accountName, hasFailed, reload, ...progress } =
    usePayPalReview()
  useBlockScreenWhileLoading(progress.isSending)
  if (isOver) return null

  const write = (value?: string) =>
    value === undefined ? '' : <AmountText assetId={assetId} amount={value} />
  return (
    <DepositReviewView
      rows={[
        ['Funding.depositAmount', write(amount)],
        ['Funding.fee', write(fee)],
        ['Funding.amountCredited', write(credited)],
        ['Funding.paymentInitiationDate', t('DATE_SHORT', { val: now })],
        ['Funding.method', t('Funding.paypal.depositMethod.title')],
        ['Funding.depositFiatDetail.accountName', accountName],
        ['Funding.processingTime', t('Shared.instant')],
      ]}
      holdDays={PAYPAL_HOLD_DAYS}
      isHoldAtFoot
      {...progress}
    >
      {hasFailed && <LoadNotice texts={[t('Components.listState.failed')]} onRetry={reload} />}
    </DepositReviewView>
  )
}
