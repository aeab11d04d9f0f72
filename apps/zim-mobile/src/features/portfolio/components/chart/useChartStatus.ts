import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useSelector } from 'react-redux'
import { loadingHistoricalBalancesSelector } from '@veltra/portfolio/history/selectors'

/** Loads of other pages don't count: the chart of a page in the background stays as it is. */
export const useChartStatus = () => {
  const isFocused = useIsFocused()
  const isHistoryLoading = useSelector(loadingHistoricalBalancesSelector) && isFocused
  const [state, setState] = useState({ wasLoading: isHistoryLoading, hasLoadedOnce: false })
  if (state.wasLoading !== isHistoryLoading) {
    setState({ wasLoading: isHistoryLoading, hasLoadedOnce: state.hasLoadedOnce || state.wasLoading })
  }
  return { isHistoryLoading, isReloading: isHistoryLoading && state.hasLoadedOnce }
}
