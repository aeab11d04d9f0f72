import { createContext, use, useCallback, useEffect, useMemo, useRef, useState, type ReactNode } from 'react'
import { useSelector } from 'react-redux'
import { BehaviorSubject, type Observable } from 'rxjs'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import type { ChartActiveEvent } from '@veltra/charts/line/types'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { NOTHING_READ, readChart, type ChartReading } from './reading'

interface PortfolioChartContextValue {
  onActive: (event: ChartActiveEvent) => void
  /** There is no chart any more. */
  forget: () => void
  /** Followed past React, since it changes with every move of the finger. Tells the latest reading at once. */
  reading$: Observable<ChartReading>
}

const PortfolioChartContext = createContext<PortfolioChartContextValue | undefined>(undefined)

/** Nothing outside a provider. */
export const usePortfolioChartContext = () => use(PortfolioChartContext)

/** Lets the chart of a page tell the page's header what is being scrubbed. */
export const PortfolioChartContextProvider = ({ children }: { children: ReactNode }) => {
  const { formatter } = useGetFormattedValueAndCommonName({
    assetId: useSelector(quoteSelector),
    decimalPrecision: 'display_decimals',
  })
  const [reading$] = useState(() => new BehaviorSubject(NOTHING_READ))
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(rest.current), [])

  const onActive = useCallback(
    (event: ChartActiveEvent) => {
      const read = () => reading$.next(readChart(reading$.value, event, formatter.format))
      clearTimeout(rest.current)
      if (event.isActive) read()
      // Between two points the chart rests for a moment, which the header must not show.
      else rest.current = setTimeout(read)
    },
    [reading$, formatter],
  )
  const value = useMemo(
    () => ({ onActive, reading$, forget: () => reading$.next(NOTHING_READ) }),
    [onActive, reading$],
  )
  return <PortfolioChartContext value={value}>{children}</PortfolioChartContext>
}
