import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { spotOpenBundledPositionsSelector } from '@veltra/margin/positions/selectors'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import { useOpenPositionsData } from '@veltra/orders/hooks/useOpenPositionsData'
import { sortOpenPositions } from './sortOpenPositions'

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
  const areMarginPositionsKnown = useSelector(spotOpenBundledPositionsSelector) !== null
  return useMemo(() => {
    // Without futures there may still be positions on margin.
    if (!data?.positions || (data.positions.length === 0 && !areMarginPositionsKnown)) return null
    return sortOpenPositions(data.positions, data.sortBy, data.sortDirection, getConvertedPrice)
  }, [data, areMarginPositionsKnown, getConvertedPrice])
}
