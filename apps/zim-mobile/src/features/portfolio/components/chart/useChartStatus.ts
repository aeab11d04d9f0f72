import { useState } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingHistoricalBalancesSelector } from '@veltra/portfolio/history/selectors'
import type { ChartSubject } from './useTimeFrame'

export const useChartStatus = ({ asset, assetCategory }: ChartSubject) => {
  const isHistoryLoading = useParameterizedSelector(loadingHistoricalBalancesSelector, {
    assetName: asset,
    assetCategory,
  })
  const [state, setState] = useState({ wasLoading: isHistoryLoading, hasLoadedOnce: false })
  if (state.wasLoading !== isHistoryLoading) {
    setState({ wasLoading: isHistoryLoading, hasLoadedOnce: state.hasLoadedOnce || state.wasLoading })
  }
  return { isHistoryLoading, isReloading: isHistoryLoading && state.hasLoadedOnce }
}
