import { useState, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { HoldWarningCheckbox } from '@veltra/funding/components/HoldWarningCheckbox'
import { useBack } from '@veltra/navigation/useBack'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { AmountText } from './AmountText'

interface PayPalConfirmDepositViewProps {
  assetId: string
  /** Formatted, without their unit. */
  amount: string
  /** Absent while it isn't known. */
  fee?: string
  credited?: string
  accountName: string
  /** Nobody leaves before the answer. */
  isSending: boolean
  isConfirmLoading: boolean
  isConfirmDisabled: boolean
  onConfirm: () => void
  /** Notices. */
  children?: ReactNode
}

const HOLD_DAYS = 3

/** What PayPal is asked for, what that costs and what arrives, for the user to check. */
export const PayPalConfirmDepositView = ({ assetId, isSending, ...props }: PayPalConfirmDepositViewProps) => {
  const { t } = useTranslation()
  const back = useBack()
  const [now] = useState(() => new Date())
  const [isHoldAccepted, setHoldAccepted] = useState(false)

  const write = (amount?: string) =>
    amount === undefined ? '' : <AmountText assetId={assetId} amount={amount} />
  const rows: [key: string, value: ReactNode][] = [
    ['Funding.depositAmount', write(props.amount)],
    ['Funding.fee', write(props.fee)],
    ['Funding.amountCredited', write(props.credited)],
    ['Funding.paymentInitiationDate', t('DATE_SHORT', { val: now })],
    ['Funding.method', t('Funding.paypal.depositMethod.title')],
    ['Funding.depositFiatDetail.accountName', props.accountName],
    ['Funding.processingTime', t('Shared.instant')],
  ]
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Funding.confirmDeposit')}
          subtitle={t('Funding.paymentDetails')}
          onBack={isSending ? undefined : back}
        />
      }
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          <HoldWarningCheckbox
            selected={isHoldAccepted}
            onChange={setHoldAccepted}
            label={t('Funding.buySellTradeWithdrawWarning', { days: HOLD_DAYS })}
            ctaLabel={t('Shared.learnMore')}
            onLearnMorePress={() => void openInAppBrowser('withdrawalHold')}
          />
          <Button
            spacingTop={3}
            text={t('Shared.confirm')}
            disabled={!isHoldAccepted || props.isConfirmDisabled}
            loading={props.isConfirmLoading}
            onPress={props.onConfirm}
          />
          <Button emphasis="medium" text={t('Shared.cancel')} disabled={isSending} onPress={back} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout gap={5} spacing={5}>
          {rows.map(([key, value]) => (
            <HorizontalInfoRow key={key} left={t(key)} right={value} />
          ))}
          {props.children}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
