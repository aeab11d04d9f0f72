import { useTranslation } from 'react-i18next'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { ListState } from '@veltra/common-components/list-state/ListState'
import { useLoadedRows } from '@veltra/common-components/list-state/useLoadedRows'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Check } from '@veltra/design/icons/Check'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { marginGetRefCurrencies, marginUpdateUserFlags } from '@veltra/margin/account/actions'
import {
  marginCurrencyOptionsSelector,
  marginUserRefCurrencySelector,
} from '@veltra/margin/account/selectors'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

/** In which currency margin is to be counted. */
export const CurrencySelect = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { bottom } = useSafeAreaInsets()
  const options = useLoadedRows(
    Object.entries(useSelector(marginCurrencyOptionsSelector)),
    marginGetRefCurrencies(),
  )
  const chosen = useSelector(marginUserRefCurrencySelector)
  const getName = useSelector(AssetNameGetter)

  const choose = (refCurrency: string) => {
    dispatch(marginUpdateUserFlags({ refCurrency }))
    goBack()
  }
  return (
    <Screen
      isModal
      scrollable
      header={
        <Screen.NavBar
          title={t('Account.settings.marginTrading.referenceCurrency')}
          // Elsewhere a modal screen lies below the status bar.
          hasSafeArea={isAndroid}
          {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={{ paddingBottom: bottom || spacing[5] }}>
        <ListState of={options} empty={t('Account.settings.marginTrading.noCurrencies')}>
          {rows => (
            <AccountContainer spacingHorizontal={3}>
              {rows.map(([currency, asset], index) => (
                <AccountSectionItem
                  key={currency}
                  left={<AssetIcon asset={asset} size="lg" />}
                  title={getCommonAssetName(asset)}
                  subtitle={
                    <Text type="body2" tone="neutral">
                      {getName(currency)}
                    </Text>
                  }
                  right={asset === chosen && <Check tone="primary" />}
                  isLastItem={index === rows.length - 1}
                  onPress={() => choose(asset)}
                />
              ))}
            </AccountContainer>
          )}
        </ListState>
      </Screen.ScrollView>
    </Screen>
  )
}
