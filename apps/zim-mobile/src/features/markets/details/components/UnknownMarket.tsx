import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { hours } from '@veltra/app-shared/utils/time'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { Screen } from '@veltra/design/screen'
import type { RootState } from '@veltra/framework/state'
import { getAssetPairIdFromNavigationSelector } from '@veltra/market-data/assetPairDetails/selectors'
import { isAllAssetsLoadedSelector, pairsSelector } from '@veltra/market-data/assets/selectors'
import { futureInstrumentSelector, hasFuturesInstrumentsLoadedSelector } from '@veltra/market-data/futures'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useMarketParams } from '../hooks/useMarketParams'

/** It ends with a contract some time during it. */
const EXPIRY_DAY = hours(24)

const isFutureUnknown = (state: RootState, symbol: string) => {
  if (!hasFuturesInstrumentsLoadedSelector(state)) return false
  const future = futureInstrumentSelector(state, { symbol })
  return !future || (future.maturity !== undefined && future.maturity + EXPIRY_DAY < getExchangeTime())
}

/** Whether the exchange has no such market, or has it no more, as after an old link. */
export const useIsMarketUnknown = () => {
  const params = useMarketParams()
  return useSelector((state: RootState) =>
    params.instrument
      ? isFutureUnknown(state, params.instrument)
      : isAllAssetsLoadedSelector(state) &&
        pairsSelector(state).length > 0 &&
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
