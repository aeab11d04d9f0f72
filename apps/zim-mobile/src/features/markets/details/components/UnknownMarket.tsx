import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { hours } from '@veltra/app-shared/utils/time'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { Screen } from '@veltra/design/screen'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { fetchFuturesInstruments } from '@veltra/futures/slice/actions'
import { getAssetPairIdFromNavigationSelector } from '@veltra/market-data/assetPairDetails/selectors'
import { loadPairs } from '@veltra/market-data/assets/actions'
import { isAllAssetsLoadedSelector } from '@veltra/market-data/assets/selectors'
import { futureInstrumentSelector, hasFuturesInstrumentsLoadedSelector } from '@veltra/market-data/futures'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useMarketParams } from '../hooks/useMarketParams'

/** It ends with a contract some time during it. */
const EXPIRY_DAY = hours(24)

// A market may be newer than the lists that the device has kept.

const isFutureUnknown = (state: RootState, symbol: string) => {
  const future = futureInstrumentSelector(state, { symbol })
  // The list is stored a moment after its load is done.
  if (!future) {
    return hasFuturesInstrumentsLoadedSelector(state) && getLoading(state, fetchFuturesInstruments).isDone
  }
  return future.maturity !== undefined && future.maturity + EXPIRY_DAY < getExchangeTime()
}

/** Whether the exchange has no such market, or has it no more, as after an old link. */
export const useIsMarketUnknown = () => {
  const params = useMarketParams()
  return useSelector((state: RootState) =>
    params.instrument
      ? isFutureUnknown(state, params.instrument)
      : isAllAssetsLoadedSelector(state) &&
        !getLoading(state, loadPairs).hasFailed &&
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
