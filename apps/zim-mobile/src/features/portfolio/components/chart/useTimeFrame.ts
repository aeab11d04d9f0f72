import { useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import {
  setPortfolioAssetChartIntervalKey,
  setPortfolioChartIntervalKey,
  setPortfolioFuturesChartIntervalKey,
  setPortfolioSpotChartIntervalKey,
  setPortfolioStakingChartIntervalKey,
} from '@veltra/portfolio/history/actions'
import { DEFAULT_INTERVAL, type IntervalKey } from '@veltra/portfolio/history/ranges'

export interface ChartSubject {
  asset?: string
  assetCategory?: 'all' | 'spot' | 'staking' | 'futures'
}

const SET_INTERVAL = {
  all: setPortfolioChartIntervalKey,
  spot: setPortfolioSpotChartIntervalKey,
  staking: setPortfolioStakingChartIntervalKey,
  futures: setPortfolioFuturesChartIntervalKey,
}

/** Chooses how far back the chart of a page reaches. */
export const useTimeFrame = ({ asset, assetCategory = 'all' }: ChartSubject) => {
  const dispatch = useDispatch()
  const { name } = useRoute()
  return (interval: IntervalKey) => {
    dispatch(
      asset ? setPortfolioAssetChartIntervalKey(asset, interval) : SET_INTERVAL[assetCategory](interval),
    )
    trackEvent(`${name} chart interval selected`, { interval, ...(asset && { asset }) })
  }
}

/** Each visit of a page starts with the same time frame; the chart of an asset keeps its own. */
export const useTimeFrameReset = ({ asset, assetCategory = 'all' }: ChartSubject) => {
  const dispatch = useDispatch()
  const reset = useEffectEvent(() => {
    if (!asset) dispatch(SET_INTERVAL[assetCategory](DEFAULT_INTERVAL))
  })
  useEffect(() => () => reset(), [])
}
