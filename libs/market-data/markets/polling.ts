import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { ParameterizedSelector } from '@veltra/framework/state'
import { appState$ } from '@veltra/platform/appState'
import { fetchVolatility, fetchVolume } from './actions'
import { marketsVolatilityCacheStaleDateSelector, marketsVolumeCacheStaleDateSelector } from './selectors'
import type { TimePeriod } from './timePeriods'

interface PollingOptions {
  period: TimePeriod
  /** Whether the screen shows these figures. */
  isActive: boolean
}

/** Makes a hook that loads the figures of a period, and loads them anew when they are stale and the screen is focused. */
const createPollingHook =
  (
    fetch: typeof fetchVolume | typeof fetchVolatility,
    staleDateSelector: ParameterizedSelector<{ period: TimePeriod }, number | null>,
  ) =>
  ({ period, isActive }: PollingOptions) => {
    const dispatch = useDispatch()
    const isFocused = useIsFocused()
    const staleDate = useParameterizedSelector(staleDateSelector, { period })

    useEffect(() => {
      if (!isActive) return undefined
      let timer: ReturnType<typeof setTimeout> | undefined
      const fetchWhenStale = () => {
        clearTimeout(timer)
        // On the date itself the figures are still fresh, and a timer may go off a little early.
        const rest = (staleDate ?? 0) + 1 - Date.now()
        if (rest > 0) timer = setTimeout(fetchWhenStale, rest)
        else dispatch(fetch(period))
      }
      fetchWhenStale()
      // A panel above the list may have chosen the period. What nobody sees may grow old.
      if (!isFocused) return clearTimeout(timer)
      // Timers stand still in the background.
      const returns = appState$.subscribe(state => {
        if (state === 'active') fetchWhenStale()
      })
      return () => {
        clearTimeout(timer)
        returns.unsubscribe()
      }
    }, [dispatch, isActive, isFocused, period, staleDate])
  }

export const usePollVolumeData = createPollingHook(fetchVolume, marketsVolumeCacheStaleDateSelector)
export const usePollVolatilityData = createPollingHook(
  fetchVolatility,
  marketsVolatilityCacheStaleDateSelector,
)
