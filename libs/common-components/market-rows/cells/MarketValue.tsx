import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import type { Market, MarketSortBy } from '../market'
import { AssetValue } from './AssetValue'
import { Volume24Hours, VolumeFutures } from './liveVolumes'

interface MarketValueProps extends Market {
  period: TimePeriod
  sortBy?: MarketSortBy
}

/** Their own figures stand in the row already. */
const SHOWS_VOLUME: readonly MarketSortBy[] = ['price', 'volume', 'ticker']

/** The line below the market's name: its live volume, or what its list is sorted by. */
export const MarketValue = ({ period, sortBy, ...market }: MarketValueProps) => {
  if (!sortBy || (period === '24h' && SHOWS_VOLUME.includes(sortBy))) {
    const Volume = market.instrument ? VolumeFutures : Volume24Hours
    return <Volume {...market} />
  }
  if (market.instrument) return null
  return <AssetValue base={market.base} quote={market.quote} period={period} sortBy={sortBy} />
}
