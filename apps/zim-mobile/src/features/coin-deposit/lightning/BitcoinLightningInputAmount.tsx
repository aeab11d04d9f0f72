import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { getApiErrorCode, translateApiErrorCode } from '@veltra/api/errorCodes'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting/localeInput'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { TextInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { AmountValueToggle } from '@veltra/funding/components/AmountToggles'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { BITCOIN_LIGHTNING_METHOD, BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { useVwebMutation } from '@veltra/funding/sdk/useVwebMutation'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useRequestAmount } from './useRequestAmount'

const assetId = 'XBT'
const KEY = 'Funding.bitcoinLightning'

/** Has the exchange write an invoice, which asks for a fixed amount. */
export const BitcoinLightningInputAmount = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const whenInFront = useWhenInFront()
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)
  const method = useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })
  const { amount, setAmount, error, bitcoins, toggle, currentAssetId } = useRequestAmount(
    method?.calculatedLimits.data,
  )
  const [shown, onChange] = useLocaleNumericInput(amount, setAmount)
  const request = useVwebMutation('encodeDepositRequest')
  const requestError = request.error && translateApiErrorCode(getApiErrorCode(request.error))

  const generate = () => {
    if (bitcoins === undefined || request.isPending) return
    trackEvent('Generate Deposit Request', { amount: Number(bitcoins), method: BITCOIN_LIGHTNING_NETWORK })
    request.mutate(
      { payload: { amount: bitcoins, asset: assetId, method: method?.name ?? BITCOIN_LIGHTNING_METHOD } },
      {
        // Not once this screen has closed: the user may be asking for another amount by then.
        onSuccess: async ({ result }) => {
          const invoice = result.deposit_request
          if (await whenInFront()) {
            navigate(Routes.BitcoinLightningRequest, { amount: Number(bitcoins), invoice })
          }
        },
      },
    )
  }
  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.LightningInputAmount}
          mode={FundingMode.Deposit}
          asset={assetId}
          network={method?.crypto?.networkName}
        />
      }
      footer={
        <Button
          spacingHorizontal={5}
          text={t(`${KEY}.generateDeposit`)}
          loading={request.isPending}
          disabled={bitcoins === undefined}
          onPress={generate}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Text type="heading4" textAlign="center">
          {t(`${KEY}.startLightningRequest`)}
        </Text>
        <Text tone="neutral" textAlign="center">
          {t(`${KEY}.startLightningRequestBody`)}
        </Text>
        <TextInput
          ref={field}
          label={t('Funding.depositAmount')}
          keyboardType="decimal-pad"
          value={shown}
          onChange={onChange}
          onSubmitEditing={generate}
          error={error ?? requestError ?? undefined}
          addon={<Text tone="neutral">{getCommonAssetName(currentAssetId)}</Text>}
        />
        {toggle && (
          <Layout align="center">
            <AmountValueToggle {...toggle} />
          </Layout>
        )}
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5], gap: Foundation.spacing[5] } })
