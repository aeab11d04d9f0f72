import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { Warning } from '@veltra/design/icons/Warning'

const BELOW_ICON = 32

const PlainWarning = ({ openTooltipEvent }: { openTooltipEvent: string }) => (
  <LabelWithTooltip
    Icon={Warning}
    tooltipText="Portfolio.errors.breakdownIssueWarning"
    tooltipPosition={BELOW_ICON}
    openTooltipEvent={openTooltipEvent}
  />
)

const createWarning = (screen: string) => () => (
  <PlainWarning openTooltipEvent={`${screen} screen - portfolio value unavailable pressed`} />
)

/** Explains a value that may lack some of its parts, since they could not be loaded. */
export const PortfolioValueWarning = Object.assign(PlainWarning, {
  HomeAll: createWarning('Home'),
  PortfolioAll: createWarning('Portfolio'),
  Spot: createWarning('Portfolio Spot'),
  Margin: createWarning('Portfolio Margin'),
  Futures: createWarning('Portfolio Futures'),
  Earn: createWarning('Portfolio Earn'),
})
