import { useTranslation } from 'react-i18next'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Check } from '@veltra/design/icons/Check'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { AppQuoteCurrencies } from '@veltra/market-data/assets/appQuoteCurrencies'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'
import { setDisplayCurrency } from '@veltra/user-account/preferences/setDisplayCurrency'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

/** In which currency the app shows what things are worth. */
export const AppCurrencySettings = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { bottom } = useSafeAreaInsets()
  const currencies = [...useSelector(AppQuoteCurrencies)]
  const chosen = useSelector(quoteSelector)
  const getName = useSelector(AssetNameGetter)

  const choose = (asset: string) => {
    trackEvent('Default currency set', { Currency: asset })
    dispatch(setDisplayCurrency(asset))
    goBack()
  }
  return (
    <Screen
      isModal
      scrollable
      header={
        <Screen.NavBar
          title={t('Account.settings.appCurrency.label')}
          // Elsewhere a modal screen lies below the status bar.
          hasSafeArea={isAndroid}
          {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={{ paddingBottom: bottom || spacing[5] }}>
        <AccountContainer spacingHorizontal={3}>
          {currencies.map(([id, asset], index) => (
            <AccountSectionItem
              key={id}
              left={<AssetIcon asset={asset} size="lg" />}
              title={getCommonAssetName(asset)}
              subtitle={
                <Text type="body2" tone="neutral">
                  {getName(id)}
                </Text>
              }
              right={asset === chosen && <Check tone="primary" />}
              isLastItem={index === currencies.length - 1}
              onPress={() => choose(asset)}
            />
          ))}
        </AccountContainer>
      </Screen.ScrollView>
    </Screen>
  )
}
