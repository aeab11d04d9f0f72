import { useMemo } from 'react'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useAssetValueConversion } from '@veltra/market-data/conversion/hooks'
import { useOpenPositionsData } from '@veltra/orders/hooks/useOpenPositionsData'
import { sortOpenPositions } from './sortOpenPositions'

/** The open positions that are known, in the order that the user has chosen. */
export const useSortedOpenPositions = () => {
  const data = useOpenPositionsData()
  const { getConvertedPrice } = useAssetValueConversion(
    data?.assets ?? EMPTY_ARRAY,
    data?.appCurrency ?? '',
    {
      enabled: !!data && data.sortBy !== 'asset',
    },
  )
  return useMemo(
    () =>
      data?.positions
        ? sortOpenPositions(data.positions, data.sortBy, data.sortDirection, getConvertedPrice)
        : EMPTY_ARRAY,
    [data, getConvertedPrice],
  )
}
