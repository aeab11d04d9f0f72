import type { ReactNode, Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting/localeInput'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { TextInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { AddressInfo } from '@veltra/funding/components/AddressInfo'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useIsWithdrawalsOrchestrationEnabled } from '@veltra/funding/withdrawals/orchestration'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { NetworkDropdown } from './NetworkDropdown'

export interface WithdrawalAmountViewProps {
  assetId: string
  /** Names the amounts in place of the asset. */
  referenceAssetId?: string
  onBack?: () => void
  onClose?: () => void
  onReviewPress: () => void
  reviewButtonDisabled: boolean
  onSelectAddressPress: () => void
  /** A decimal text with a point. */
  amount: string
  setAmount: (amount: string) => void
  errorText?: string
  onMaxPress?: () => void
  /** Amounts are formatted, without their unit. */
  availableBalance?: string
  availableToWithdraw?: number | string
  notEnoughBalance: boolean
  /** Absent while it loads. */
  withdrawalLimit?: string
  fee?: ReactNode
  isFeeLoading?: boolean
  address?: WithdrawalAddress
  /** The user has to choose another one. */
  isAddressGone?: boolean
  /** By which the money gets there. */
  method?: WithdrawalMethod
  isFiat?: boolean
  /** Those among which the address leaves the choice. */
  woMethods?: readonly WithdrawalMethod[]
  inputRef?: Ref<InputRef>
  /** Stand below the field. */
  children?: ReactNode
}

const ITEMS = 'Funding.withdrawItems'

/** Asks how much is to go where. */
export const WithdrawalAmountView = ({
  assetId,
  referenceAssetId = assetId,
  amount,
  setAmount,
  address,
  isAddressGone = false,
  method,
  isFiat = false,
  isFeeLoading = false,
  woMethods = [],
  withdrawalLimit,
  availableBalance,
  ...props
}: WithdrawalAmountViewProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const [shown, onChange] = useLocaleNumericInput(amount, setAmount)
  const isOrchestrated = useIsWithdrawalsOrchestrationEnabled(isFiat) && address?.withdrawal_orchestration
  const hasChoice = woMethods.length > 1
  const name = getCommonAssetName(referenceAssetId)
  const isLoading = withdrawalLimit === undefined || (!isFiat && !address && !isAddressGone)

  const rows = [
    {
      label: `${ITEMS}.availableBalance`,
      value: `${availableBalance ?? '-'} ${name}`,
      loading: availableBalance === undefined,
      isShown: isFiat || props.notEnoughBalance,
    },
    {
      label: `${ITEMS}.maxWithdrawal`,
      value: `${withdrawalLimit} ${name}`,
      loading: isLoading,
      isShown: isFiat && withdrawalLimit !== undefined,
    },
    {
      label: `${ITEMS}.availableToWithdraw`,
      value: `${props.availableToWithdraw ?? '-'} ${name}`,
      loading: isLoading,
      isShown: !isFiat && !props.notEnoughBalance && !isAddressGone,
    },
    {
      label: 'Funding.withdrawalConfirmation.fee',
      value: props.fee,
      loading: isFeeLoading,
      isShown: isFeeLoading || props.fee !== undefined,
    },
  ]
  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.WithdrawalAmount}
          asset={assetId}
          mode={FundingMode.Withdraw}
          onBack={props.onBack}
          onClose={props.onClose}
        />
      }
      footer={
        <Button
          spacingHorizontal={5}
          text={t('Shared.next')}
          disabled={props.reviewButtonDisabled}
          onPress={props.onReviewPress}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill} keyboardShouldPersistTaps="handled">
        <Layout grow gap={5} spacingHorizontal={5} spacingVertical={5}>
          <TextInput
            ref={props.inputRef}
            label={t('Funding.withdrawAmountLabel')}
            keyboardType="decimal-pad"
            value={shown}
            onChange={onChange}
            onSubmitEditing={() => props.reviewButtonDisabled || props.onReviewPress()}
            error={props.errorText || undefined}
            addon={
              <Layout horizontal align="center" gap={3}>
                <Text tone="neutral">{name}</Text>
                {props.onMaxPress && (
                  <Button size="xs" emphasis="medium" text={t('Shared.max')} onPress={props.onMaxPress} />
                )}
              </Layout>
            }
          />
          {props.children}
          <Layout grow />
          {rows.map(
            ({ label, value, loading, isShown }) =>
              isShown && <HorizontalInfoRow key={label} left={t(label)} right={value} loading={loading} />,
          )}
          {isOrchestrated && (
            <NetworkDropdown
              label={t('Funding.fiat.withdrawal.paymentNetwork')}
              network={method?.name_display || method?.name || ''}
              disabled={!hasChoice}
              onPress={
                hasChoice ? () => navigate(Routes.FiatNetworkPanel, { assetId, woMethods }) : undefined
              }
            />
          )}
          <AddressInfo
            isAddressSelector
            assetId={assetId}
            address={address}
            loading={isLoading}
            onPress={props.onSelectAddressPress}
          />
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
