import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { PoweredByPlaid } from '@veltra/common-components/brand-marks'
import { DepositReviewView } from '@veltra/funding/components/DepositReviewView'
import {
  plaidUSDynamicWithdrawalHoldDaysSelector,
  plaidUSEffectiveDateEstimateSelector,
} from '@veltra/funding/plaidUS/selectors'
import { useFundingStatusData } from '@veltra/funding/useFundingStatusData'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { DepositAuthorisation } from '../components/DepositAuthorisation'
import { useDepositReview } from '../hooks/useDepositReview'

const HIDDEN_ACCOUNT = '• • • •  '.repeat(3)
const HIDDEN_ROUTING = '• '.repeat(6)

/** The last look at a deposit before the bank is asked for the money. */
export const PlaidConfirmDeposit = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.PlaidConfirmDeposit>()
  const { isOver, isSending, isBusy, account, amount, confirm } = useDepositReview()
  const holdDays = useSelector(plaidUSDynamicWithdrawalHoldDaysSelector)
  const estimate = useSelector(plaidUSEffectiveDateEstimateSelector)
  const date = estimate ? t('DATE_SHORT', { val: new Date(estimate * 1000) }) : ''
  useFundingStatusData(assetId)

  if (isOver || !account) return null
  return (
    <DepositReviewView
      rows={[
        ['Funding.depositAmount', amount],
        ['DEPOSITS.DETAILS.ITEMS.NAME', account.account_name],
        ['DEPOSITS.DETAILS.ITEMS.BANK_ACCOUNT', `${HIDDEN_ACCOUNT}${account.account_number ?? ''}`],
        ['DEPOSITS.DETAILS.ITEMS.BANK_ROUTING', `${HIDDEN_ROUTING}${account.routing_number ?? ''}`],
        ['Funding.paymentInitiationDate', date],
        ['Funding.plaid.nameOnAccount', account.full_name],
      ]}
      holdDays={holdDays}
      isSending={isSending}
      canLeaveSent
      isConfirmLoading={isBusy}
      onConfirm={confirm}
    >
      <PoweredByPlaid />
      <DepositAuthorisation date={date} nameOnAccount={account.full_name} />
    </DepositReviewView>
  )
}
