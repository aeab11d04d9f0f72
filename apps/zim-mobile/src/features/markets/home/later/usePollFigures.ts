import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import type { UnknownAction } from 'redux'
import { watchForeground } from '@veltra/common-components/polling/watchForeground'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { fetchVolatility, fetchVolume } from '@veltra/market-data/markets/actions'
import {
  marketsVolatilityCacheStaleDateSelector,
  marketsVolumeCacheStaleDateSelector,
} from '@veltra/market-data/markets/selectors'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

interface Polling {
  period: TimePeriod
  isActive: boolean
}

interface Figures {
  fetch: (period: TimePeriod) => UnknownAction
  /** Up to and including this moment they are fresh. */
  staleDateSelector: (state: RootState, params: { period: TimePeriod }) => number | null
}

const createPolling =
  ({ fetch, staleDateSelector }: Figures) =>
  ({ period, isActive }: Polling) => {
    const dispatch = useDispatch()
    const staleDate = useParameterizedSelector(staleDateSelector, { period })
    const isWatched = useIsFocused() && isActive

    useEffect(() => {
      if (isActive) dispatch(fetch(period))
    }, [dispatch, isActive, period])

    const fetchIfStale = useEffectEvent(() => {
      if (staleDate !== null && Date.now() > staleDate) dispatch(fetch(period))
    })
    useEffect(
      () =>
        isWatched ? watchForeground({ onLeave: () => undefined, onReturn: () => fetchIfStale() }) : undefined,
      [isWatched],
    )
    useEffect(() => {
      if (!isWatched || staleDate === null) return undefined
      const timer = setTimeout(() => fetchIfStale(), Math.max(0, staleDate - Date.now() + 1))
      return () => clearTimeout(timer)
    }, [isWatched, staleDate])
  }

/** Keep what no live ticker tells fresh while a list needs it: the values of a period, each for 15 minutes. */
export const usePollVolumeData = createPolling({
  fetch: fetchVolume,
  staleDateSelector: marketsVolumeCacheStaleDateSelector,
})
export const usePollVolatilityData = createPolling({
  fetch: fetchVolatility,
  staleDateSelector: marketsVolatilityCacheStaleDateSelector,
})
