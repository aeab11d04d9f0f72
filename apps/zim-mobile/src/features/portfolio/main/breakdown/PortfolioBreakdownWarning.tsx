import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { Warning } from '@veltra/design/icons/Warning'

const PlainWarning = ({ openTooltipEvent }: { openTooltipEvent: string }) => (
  <LabelWithTooltip
    Icon={Warning}
    labelText={DISPLAY_NULL_NUMBER}
    tooltipText="Portfolio.errors.breakdownIssueWarning"
    start="right"
    openTooltipEvent={openTooltipEvent}
  />
)

const createWarning = (part: string) => () => (
  <PlainWarning openTooltipEvent={`Portfolio screen - ${part} breakdown unavailable pressed`} />
)

/** Stands in place of the value of a part of the portfolio that could not be loaded. */
export const PortfolioBreakdownWarning = Object.assign(PlainWarning, {
  Spot: createWarning('Spot'),
  Margin: createWarning('Margin'),
  Futures: createWarning('Futures'),
  Earn: createWarning('Earn'),
  Parachains: createWarning('Parachains'),
  NFT: createWarning('NFT'),
})
