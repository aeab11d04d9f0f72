// Part of the package's interface; the app's own screens don't call it.

import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { DEFAULT_ASSET_PAIR_ID } from '@veltra/api/apiSlice/actions/tradeVolume'
import { tradeVolumeSelector } from '@veltra/api/apiSlice/selectors'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { getTradeVolumeFigures } from './tradeVolumeFigures'
import { useTradeVolumeData } from './useTradeVolumeData'

/** What is shown of the rate may be this old, as every new one draws the screen again. */
const RATE_LASTS_MS = 10_000

/** What the user trades and pays, in the app's currency, and keeps it up to date while the screen is focused. */
export const useTradeVolume = () => {
  const record = useSelector(tradeVolumeSelector)
  const rate = useAssetValueConvertPrice('USD', useSelector(quoteSelector), { throttleMs: RATE_LASTS_MS })
  const figures = useMemo(() => getTradeVolumeFigures(record, DEFAULT_ASSET_PAIR_ID, rate), [record, rate])
  useTradeVolumeData(DEFAULT_ASSET_PAIR_ID, {
    forceInitFetch: figures.currentMakerFee === null || figures.currentTakerFee === null,
  })
  return figures
}
