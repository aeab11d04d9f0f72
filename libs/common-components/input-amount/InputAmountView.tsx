import { useRef, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting/localeInput'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { TextInput, type InputRef } from '@veltra/design/input'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useAutofocusAfterNavigationFocused } from '../hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '../keyboard-aware-screen'
import { AmountInfoRow, type AmountInfo } from './AmountInfoRow'

export interface InputAmountViewProps {
  /** By its common name. */
  asset: string
  titleKey?: string
  /** Shows below the title. */
  descriptionKey: string
  onBack?: () => void
  /** Called once the flow is closed. */
  onClose?: () => void
  /** A decimal text with a point, which the caller keeps. */
  amount: string
  setAmount: (amount: string) => void
  onMaxPress?: () => void
  errorText?: string
  /** Why not all that there is can be entered. */
  hint?: string
  /** A yearly rate in per cent. */
  reward?: string | number
  infoList: readonly AmountInfo[]
  reviewButtonKey?: string
  onReviewPress: () => void
  /** An amount that is empty or zero disables the button by itself. */
  reviewPressDisabled?: boolean
  reviewLoading?: boolean
  /** Stand below the rows. */
  children?: ReactNode
}

/** Many fields begin with a zero, and nobody removes it before they type. */
const NEEDLESS_ZEROS = /^0+(?=\d)/

/** Asks for an amount. What is wrong with it, the caller says. */
export const InputAmountView = ({
  asset,
  titleKey = 'Shared.inputAmount',
  descriptionKey,
  onBack,
  onClose,
  amount,
  setAmount,
  onMaxPress,
  errorText,
  hint,
  reward,
  infoList,
  reviewButtonKey = 'Shared.review',
  onReviewPress,
  reviewPressDisabled = false,
  reviewLoading = false,
  children,
}: InputAmountViewProps) => {
  const { t } = useTranslation()
  const { closeFlow } = useNavigation()
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)
  const [shown, onChange] = useLocaleNumericInput(amount, typed =>
    setAmount(typed.replace(NEEDLESS_ZEROS, '')),
  )
  const isDisabled = reviewPressDisabled || Number(amount) === 0

  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <Screen.NavBar
          title={t(titleKey)}
          subtitle={t(descriptionKey)}
          onBack={onBack}
          onClose={() => {
            closeFlow()
            onClose?.()
          }}
        />
      }
      footer={
        <Button
          spacingHorizontal={5}
          text={t(reviewButtonKey)}
          loading={reviewLoading}
          disabled={isDisabled}
          onPress={onReviewPress}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {!!reward && <Text tone="positive">{t('Staking.earnAPR', { percentage: reward })}</Text>}
        <TextInput
          ref={field}
          label={t('Staking.amountLabel', { assetId: asset })}
          keyboardType="decimal-pad"
          value={shown}
          onChange={onChange}
          onSubmitEditing={() => isDisabled || reviewLoading || onReviewPress()}
          error={errorText}
          addon={
            onMaxPress && <Button size="xs" emphasis="medium" text={t('Shared.max')} onPress={onMaxPress} />
          }
        />
        {infoList.map(info => (
          <AmountInfoRow key={info[0]} info={info} />
        ))}
        {!!hint && (
          <Text type="body2" tone="neutral">
            {hint}
          </Text>
        )}
        {children}
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[5] },
})
