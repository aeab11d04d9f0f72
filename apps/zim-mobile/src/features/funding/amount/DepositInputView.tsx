import { debounce } from 'es-toolkit/function'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { nonStakingAsset } from '@veltra/api/assetNames'
import { useDecimalSeparator, useLocaleNumericInput } from '@veltra/app-shared/formatting/localeInput'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { getAssetIconIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { useConst } from '@veltra/design/hooks'
import { TextInput, type InputRef } from '@veltra/design/input'
import { Screen } from '@veltra/design/screen'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FiatFundingFlowNavBar } from '@veltra/funding/components/FiatFundingFlowNavBar'
import { setDepositAmount } from '@veltra/funding/depositDraft'
import { FundingMode } from '@veltra/funding/fundingMode'
import { isDepositButtonDisabledSelector } from '@veltra/funding/start/isDepositButtonDisabledSelector'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

const STORE_REST_IN_MS = 150

/** Keeps the amount for the screens of all methods as long as this screen is in the stack. */
const useStoredAmount = () => {
  const dispatch = useDispatch()
  const store = useConst(() =>
    debounce((text: string) => void dispatch(setDepositAmount(text)), STORE_REST_IN_MS),
  )
  useUnmount(() => {
    store.cancel()
    dispatch(setDepositAmount('0'))
  })
  return store
}

/** Asks once for the amount of a deposit, whichever way it then comes. */
export const DepositInputView = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { assetId } = useParams<Routes.DepositInputView>()
  const name = useSelector(AssetNameGetter)(nonStakingAsset(assetId))
  const [amount, setAmount] = useState('')
  const storeAmount = useStoredAmount()
  const separator = useDecimalSeparator()
  const [text, change] = useLocaleNumericInput(amount, decimal => {
    setAmount(decimal)
    storeAmount(decimal.replace('.', separator))
  })
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)

  const numFormatter = useParameterizedSelector(AssetFormatter, { assetId })
  // Each method has its own bounds.
  const error = useAmountError({ assetId, amount, minNumber: '', maxNumber: '', numFormatter })
  const isReady = Number(amount) > 0 && !error
  const mustVerify = useSelector(isDepositButtonDisabledSelector)
  const goOn = () => {
    if (!isReady) return
    // Not every way here has asked for it, and the methods would only call the amount too large.
    if (mustVerify) return navigate(Routes.DepositAdditionalVerificationPanel, { assetId })
    storeAmount.flush()
    navigate(Routes.SelectFundingMethod, { assetId, type: FundingMode.Deposit })
  }
  return (
    <KeyboardAwareScreen
      scrollable
      header={<FiatFundingFlowNavBar title={t('Shared.inputAmount')} />}
      footer={<Button spacingHorizontal={5} text={t('Shared.next')} disabled={!isReady} onPress={goOn} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <TextInput
          ref={field}
          icon={getAssetIconIcon(assetId)}
          label={t('Funding.amount', { asset: name })}
          keyboardType="decimal-pad"
          value={text}
          onChange={change}
          error={error ?? undefined}
          onSubmitEditing={goOn}
        />
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
