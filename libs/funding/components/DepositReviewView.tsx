import { useState, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { recordError } from '@veltra/app-shared/recordError'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { HoldWarningCheckbox } from './HoldWarningCheckbox'

interface DepositReviewViewProps {
  /** The keys of their texts, and their values. */
  rows: readonly (readonly [label: string, value: ReactNode])[]
  /** What else there is to know. */
  children?: ReactNode
  /** For so many days nobody can withdraw the money. */
  holdDays: number
  /** That is accepted right above the buttons where there is room, not right below the text. */
  isHoldAtFoot?: boolean
  /** Nobody leaves before the answer. */
  isSending: boolean
  /** The button to cancel leaves all the same: the answer is told elsewhere then. */
  canLeaveSent?: boolean
  isConfirmLoading: boolean
  isConfirmDisabled?: boolean
  onConfirm: () => void
}

const explainHold = () => void openInAppBrowser('withdrawalHold').catch(recordError)

/** What the user checks before a linked account is asked for the money. Whoever confirms has come to the end of it. */
export const DepositReviewView = ({
  rows,
  children,
  holdDays,
  isHoldAtFoot = false,
  isSending,
  canLeaveSent = false,
  isConfirmLoading,
  isConfirmDisabled = false,
  onConfirm,
}: DepositReviewViewProps) => {
  const { t } = useTranslation()
  const { goBack: back } = useNavigation()
  const [isHoldAccepted, setHoldAccepted] = useState(false)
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
          <Button
            text={t('Shared.confirm')}
            disabled={!isHoldAccepted || isConfirmDisabled}
            loading={isConfirmLoading}
            onPress={onConfirm}
            isBinding
          />
          <Button
            emphasis="medium"
            text={t('Shared.cancel')}
            disabled={isSending && !canLeaveSent}
            onPress={back}
          />
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout grow gap={6} spacing={5}>
          {rows.map(([label, value]) => (
            <HorizontalInfoRow key={label} left={t(label)} right={value} />
          ))}
          {children}
          <Layout grow={isHoldAtFoot} justify="end">
            <HoldWarningCheckbox
              selected={isHoldAccepted}
              onChange={setHoldAccepted}
              label={t('Funding.buySellTradeWithdrawWarning', { days: holdDays, count: holdDays })}
              ctaLabel={t('Shared.learnMore')}
              onLearnMorePress={explainHold}
            />
          </Layout>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
