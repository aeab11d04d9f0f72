import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { usePollVolatilityData, usePollVolumeData } from '@veltra/market-data/markets/polling'
import { Slot } from '@veltra/navigation/slots'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import type { HomeTabData } from '../HomeTabData'

/** The sort keys whose rows show what was traded. */
const SHOWS_VOLUME: readonly string[] = ['volume', 'price', 'ticker']

interface HomeCompanionsProps extends Pick<HomeTabData, 'period' | 'sortBy'> {
  tab: HomeTabId
}

/** What goes along with the list of markets without being part of it. */
export const HomeCompanions = ({ tab, period, sortBy }: HomeCompanionsProps) => {
  usePollVolumeData({
    period,
    isActive: tab !== 'Futures' && period !== '24h' && SHOWS_VOLUME.includes(sortBy),
  })
  usePollVolatilityData({ period, isActive: sortBy === 'historicalVolatility' })
  return (
    <>
      <Slot name="RegulatoryNotices" />
      <FTUECard />
    </>
  )
}
