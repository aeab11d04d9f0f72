import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { applySettings } from '@veltra/portfolio/balances/actions'
import { portfolioChartTypeSelector } from '@veltra/portfolio/balances/selectors'

type ChartType = ReturnType<typeof portfolioChartTypeSelector>

/**
 * Which chart a page shows. The headers of all pages read it from the store, so the page in front keeps there what it
 * really shows, also where it has no choice.
 */
export const useChartType = (hasPnlChart: boolean) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const stored = useSelector(portfolioChartTypeSelector)
  const [chosen, setChosen] = useState<ChartType>(stored)
  const chartType = hasPnlChart ? chosen : 'balance'
  useEffect(() => {
    if (isFocused && stored !== chartType) dispatch(applySettings({ portfolioChartType: chartType }))
  }, [dispatch, isFocused, stored, chartType])
  return { chartType, setChartType: setChosen }
}
