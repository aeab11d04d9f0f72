import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { PoweredByPlaid } from '@veltra/common-components/brand-marks'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { HoldWarningCheckbox } from '@veltra/funding/components/HoldWarningCheckbox'
import {
  plaidUSDynamicWithdrawalHoldDaysSelector,
  plaidUSEffectiveDateEstimateSelector,
} from '@veltra/funding/plaidUS/selectors'
import { useFundingStatusData } from '@veltra/funding/useFundingStatusData'
import type { Routes } from '@veltra/navigation/Routes'
import { useBack } from '@veltra/navigation/useBack'
import { useParams } from '@veltra/navigation/useParams'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { DepositAuthorisation } from '../components/DepositAuthorisation'
import { useDepositReview } from '../hooks/useDepositReview'

const HIDDEN_ACCOUNT = '• • • •  '.repeat(3)
const HIDDEN_ROUTING = '• '.repeat(6)

const explainHold = () => void openInAppBrowser('withdrawalHold').catch(recordError)

/** The last look at a deposit before the bank is asked for the money. */
export const PlaidConfirmDeposit = () => {
  const { t } = useTranslation()
  const goBack = useBack()
  const { assetId } = useParams<Routes.PlaidConfirmDeposit>()
  const { isOver, isSending, isBusy, account, amount, confirm } = useDepositReview()
  const [isHoldAccepted, setHoldAccepted] = useState(false)
  const days = useSelector(plaidUSDynamicWithdrawalHoldDaysSelector)
  const estimate = useSelector(plaidUSEffectiveDateEstimateSelector)
  const date = estimate ? t('DATE_SHORT', { val: new Date(estimate * 1000) }) : ''
  useFundingStatusData(assetId)

  if (isOver || !account) return null
  const rows = [
    ['Funding.depositAmount', amount],
    ['DEPOSITS.DETAILS.ITEMS.NAME', account.account_name],
    ['DEPOSITS.DETAILS.ITEMS.BANK_ACCOUNT', `${HIDDEN_ACCOUNT}${account.account_number ?? ''}`],
    ['DEPOSITS.DETAILS.ITEMS.BANK_ROUTING', `${HIDDEN_ROUTING}${account.routing_number ?? ''}`],
    ['Funding.paymentInitiationDate', date],
    ['Funding.plaid.nameOnAccount', account.full_name],
  ] as const
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Funding.confirmDeposit')}
          subtitle={t('Funding.paymentDetails')}
          onBack={isSending ? undefined : goBack}
        />
      }
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          <Button text={t('Shared.confirm')} disabled={!isHoldAccepted} loading={isBusy} onPress={confirm} />
          <Button emphasis="medium" text={t('Shared.cancel')} disabled={isSending} onPress={goBack} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout gap={6} spacing={5}>
          {rows.map(([label, value]) => (
            <HorizontalInfoRow key={label} left={t(label)} right={value} />
          ))}
          <PoweredByPlaid />
          <DepositAuthorisation date={date} nameOnAccount={account.full_name} />
          <HoldWarningCheckbox
            selected={isHoldAccepted}
            onChange={setHoldAccepted}
            label={t('Funding.buySellTradeWithdrawWarning', { days })}
            ctaLabel={t('Shared.learnMore')}
            onLearnMorePress={explainHold}
          />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
