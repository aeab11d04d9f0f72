import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { Screen } from '@veltra/design/screen'
import type { RootState } from '@veltra/framework/state'
import { getAssetPairIdFromNavigationSelector } from '@veltra/market-data/assetPairDetails/selectors'
import { isAllAssetsLoadedSelector } from '@veltra/market-data/assets/selectors'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useMarketParams } from '../hooks/useMarketParams'

/** Whether the exchange has no such pair, as after an old link. */
export const useIsMarketUnknown = () => {
  const params = useMarketParams()
  return useSelector(
    (state: RootState) =>
      !params.instrument &&
      isAllAssetsLoadedSelector(state) &&
      !getAssetPairIdFromNavigationSelector(state, { route: { params } }),
  )
}

export const UnknownMarket = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  return (
    <Screen header={<Screen.NavBar onBack={goBack} />}>
      <EmptyState flex copy={t('MarketDetails.unknownMarket')} />
    </Screen>
  )
}
