import { Poller } from '@veltra/common-components/polling/Poller'
import { loadTradesHistory } from '@veltra/orders/trades/actions'
import { Balances } from '../activity/Balances'
import { FuturesBalances } from '../activity/FuturesBalances'
import { OpenOrders } from '../activity/OpenOrders'
import { Positions } from '../activity/Positions'
import { Trades } from '../activity/Trades'
import { PriceAlerts } from '../alerts/PriceAlerts'
import { AllPairs } from '../allPairs/AllPairs'
import { useMarketParams } from '../hooks/useMarketParams'
import type { BottomTab, MidTab, SectionProps } from '../sections'

const MarketBalances = (props: SectionProps) =>
  useMarketParams().instrument ? <FuturesBalances {...props} /> : <Balances {...props} />

const loadTrades = () => loadTradesHistory()

const PolledTrades = (props: SectionProps) => (
  <>
    <Poller fetchAction={loadTrades} pollAction={loadTrades} />
    <Trades {...props} />
  </>
)

const MID_SECTIONS = {
  orders: OpenOrders,
  positions: Positions,
  balances: MarketBalances,
  trades: PolledTrades,
}

/** Gather the rows of the selected tab alone, so that the others load nothing. */
export const MidSectionRows = ({ tab, ...props }: SectionProps & { tab: MidTab }) => {
  const Section = MID_SECTIONS[tab]
  return <Section {...props} />
}

const BOTTOM_SECTIONS = { priceAlerts: PriceAlerts, overview: null, allPairs: AllPairs }

export const BottomSectionRows = ({ tab, ...props }: SectionProps & { tab: BottomTab }) => {
  const Section = BOTTOM_SECTIONS[tab]
  return Section && <Section {...props} />
}
