import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { translateApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { TextInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useNavigation } from '@veltra/navigation/useNavigation'

interface AddressDescriptionInputViewProps {
  assetId: string
  description: string
  isEditing: boolean
  cryptoOrFiat: 'crypto' | 'fiat'
  isFiat: boolean
  /** The address of a coin that gets the name. */
  walletAddress?: string
  /** Many share one address, and differ in it alone. */
  tag?: string
  setDescription: (text: string) => void
  errorText?: string
  /** Why the exchange has not taken the address. */
  submissionError?: ApiErrorCode
  nextButtonDisabled: boolean
  isSubmitting: boolean
  onSubmitPress: () => void
}

export const AddressDescriptionInputView = ({
  assetId,
  description,
  isEditing,
  cryptoOrFiat,
  isFiat,
  walletAddress,
  tag,
  setDescription,
  errorText,
  submissionError,
  nextButtonDisabled,
  isSubmitting,
  onSubmitPress,
}: AddressDescriptionInputViewProps) => {
  const { t } = useTranslation()
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)
  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.AddressDescription}
          isEditing={isEditing}
          mode={FundingMode.Withdraw}
          asset={assetId}
          onClose={useNavigation().closeFlow}
          showBack={!isSubmitting}
          // Takes the place of the ways out.
          headerRight={isSubmitting ? <></> : undefined}
        />
      }
      footer={
        <Layout spacingHorizontal={5}>
          <Button
            text={t(isEditing && !isFiat ? 'Shared.done' : 'Funding.newAddress.next')}
            disabled={nextButtonDisabled}
            loading={isSubmitting}
            onPress={onSubmitPress}
          />
        </Layout>
      }
    >
      <Screen.ScrollView keyboardShouldPersistTaps="handled">
        <Layout gap={5} spacingHorizontal={5} spacingVertical={5}>
          <TextInput
            ref={input}
            label={t('Funding.newAddress.description.fieldLabel')}
            value={description}
            error={submissionError ? translateApiErrorCode(submissionError) : errorText}
            readOnly={isSubmitting}
            returnKeyType="next"
            submitBehavior="submit"
            onChange={setDescription}
            onSubmitEditing={onSubmitPress}
          />
          <Text tone="neutral">
            {t(`Funding.newAddress.description.body_${cryptoOrFiat}`, {
              asset: getCommonAssetName(assetId),
            })}
          </Text>
          {!!walletAddress && (
            <Layout>
              <Text type="body2" tone="neutral">
                {t('Funding.newAddress.walletAddress')}
              </Text>
              <Text>{walletAddress}</Text>
              {!!tag && <Text>{tag}</Text>}
            </Layout>
          )}
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}
