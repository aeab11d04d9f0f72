import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { useAreFuturesPositionsKnown, useFuturesIsSignInLoading } from '@veltra/futures/hooks'
import { isFuturesTradingAllowedToConnectSelector } from '@veltra/futures/slice/access'
import { spotOpenBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useOpenPositionsData } from '@veltra/orders/hooks/useOpenPositionsData'
import { sortOpenPositions } from './sortOpenPositions'

/** Whether nobody will name another position: neither the margin account nor the futures venue. */
const useAreAllKnown = () => {
  const areOnMarginKnown = useSelector(spotOpenBundledPositionsSelector) !== null
  const hasFutures = useSelector(isFuturesTradingAllowedToConnectSelector)
  const areFuturesKnown = useAreFuturesPositionsKnown()
  const isSignInPending = useFuturesIsSignInLoading()
  return areOnMarginKnown && (hasFutures ? areFuturesKnown : !isSignInPending)
}

/** The open positions in the order that the user has chosen; null until they have loaded. */
export const useSortedOpenPositions = () => {
  const data = useOpenPositionsData()
  const { getConvertedPrice } = useAssetValueConversion(
    data?.assets ?? EMPTY_ARRAY,
    data?.appCurrency ?? '',
    {
      enabled: !!data && data.sortBy !== 'asset',
    },
  )
  const areAllKnown = useAreAllKnown()
  return useMemo(() => {
    if (!data?.positions || (data.positions.length === 0 && !areAllKnown)) return null
    return sortOpenPositions(data.positions, data.sortBy, data.sortDirection, getConvertedPrice)
  }, [data, areAllKnown, getConvertedPrice])
}
