import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting/localeInput'
import { TopBanners } from '@veltra/common-components/banners'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { getAssetIconIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { TextInput, type InputRef } from '@veltra/design/input'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { FUTURES_BANNERS } from '../components/banners'
import { TransferDirectionSelector } from '../components/TransferDirectionSelector'
import { useTransferAmount } from '../hooks/useTransferAmount'

/** How much moves from one wallet to the other. */
export const TransferAmount = () => {
  const { t } = useTranslation()
  const { goBack, closeFlow } = useNavigation()
  const { assetName = 'XBT' } = useParams<Routes.TransferAmount>()
  const isFirst = useIsFirstScreen()
  const transfer = useTransferAmount(assetName)
  const [shown, onChange] = useLocaleNumericInput(transfer.amount, transfer.setAmount)
  const isDisabled = transfer.isLoading || transfer.amount === '' || !!transfer.errorText
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)
  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <Screen.NavBar
          title={t('Transfer.Amount.title')}
          onBack={isFirst ? undefined : goBack}
          onClose={closeFlow}
        >
          <NavBar.Top>
            <TopBanners extraBanners={FUTURES_BANNERS} />
          </NavBar.Top>
        </Screen.NavBar>
      }
      footer={
        <Button
          spacingHorizontal={5}
          text={t('Transfer.Amount.next')}
          disabled={isDisabled}
          onPress={transfer.review}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {transfer.isLoading ? (
          <SkeletonLoader.Input size="lg" />
        ) : (
          <TextInput
            ref={field}
            icon={getAssetIconIcon(assetName)}
            label={t('Transfer.Amount.amountLabel', { assetName: transfer.commonName })}
            keyboardType="decimal-pad"
            value={shown}
            onChange={onChange}
            onSubmitEditing={() => isDisabled || transfer.review()}
            error={transfer.errorText}
            addon={
              <Button
                size="xs"
                emphasis="medium"
                text={t('Transfer.Amount.max')}
                onPress={transfer.fillMaximum}
              />
            }
          />
        )}
        <TransferDirectionSelector {...transfer.wallets} />
        {transfer.hint && (
          <Text type="body2" tone="neutral">
            {transfer.hint}
          </Text>
        )}
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[5] },
})
