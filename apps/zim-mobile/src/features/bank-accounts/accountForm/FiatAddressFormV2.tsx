import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { Button } from '@veltra/design/button'
import { Trade } from '@veltra/design/icons/Trade'
import type { InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FiatAddressTextInput } from './FiatAddressTextInput'
import { getSuggestion } from './nextMethod'
import { useAccountForm } from './useAccountForm'

const KEY = 'Funding.fiat.withdrawal.fiatAddressFormV2'

/** A bank account on one page. Which details it needs depends on the method, and the exchange may offer several. */
export const FiatAddressFormV2 = () => {
  const { t, i18n } = useTranslation()
  const form = useAccountForm()
  const { goBack: back } = useNavigation()
  const { assetId, isEditing, method, holder, isSubmitting } = form
  const inputs = useRef<(InputRef | null)[]>([])
  const infoKey = `${KEY}.info.${(method?.name ?? '').toLowerCase()}`
  const hasInfo = !isEditing && method !== undefined && i18n.exists(infoKey)

  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <Screen.NavBar
          title={t(isEditing ? `${KEY}.titleEdit` : `${KEY}.title`)}
          subtitle={t(`${KEY}.subtitle`, { asset: assetId })}
          onBack={isSubmitting ? undefined : back}
        />
      }
      footer={
        <Layout spacingHorizontal={5}>
          <Button
            text={t(isEditing ? `${KEY}.editWithdrawalAccount` : `${KEY}.addWithdrawalAccount`)}
            loading={isSubmitting}
            disabled={form.isSubmitted && !form.canSubmit}
            onPress={form.handleOnSubmit}
          />
        </Layout>
      }
    >
      <Screen.ScrollView keyboardShouldPersistTaps="handled">
        <Layout gap={4} spacingHorizontal={5} spacingVertical={5}>
          {hasInfo && <Text tone="neutral">{t(infoKey, { asset: assetId })}</Text>}
          {holder.hasFailed && (
            <LoadNotice texts={[t('Funding.newFiatAddress.nameNotLoaded')]} onRetry={holder.load} />
          )}
          {form.fields.map(({ key, rule }, index) => (
            <FiatAddressTextInput
              key={key}
              ref={input => void (inputs.current[index] = input)}
              {...(index === form.fields.length - 1
                ? { returnKeyType: 'done', onSubmitEditing: form.handleOnSubmit }
                : {
                    returnKeyType: 'next',
                    submitBehavior: 'submit',
                    onSubmitEditing: () => inputs.current[index + 1]?.focus(),
                  })}
              assetId={assetId}
              step={key}
              validation={rule}
              value={form.values[key] ?? ''}
              labelOverride={
                method?.validate?.[key]?.type === 'bankaccount-or-IBAN'
                  ? t('Funding.newFiatAddress.accountLabel')
                  : undefined
              }
              disabled={isSubmitting}
              isSubmitted={form.isSubmitted}
              onChange={text => form.handleInputChange(key, text)}
            />
          ))}
          {form.hasOtherMethods && (
            <Button
              emphasis="none"
              size="md"
              iconStart={Trade}
              text={t(`${KEY}.nextMethod.${getSuggestion({ current: method, next: form.nextMethod })}`)}
              disabled={isSubmitting}
              onPress={form.handleOnNextMethod}
            />
          )}
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}
