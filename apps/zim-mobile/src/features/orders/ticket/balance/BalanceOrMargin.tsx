import { useSelector } from 'react-redux'
import { leverageSelector } from '@veltra/order-form/draft/selectors'
import { AvailableBalanceV1 } from './AvailableBalanceV1'
import { MarginSummaryV1 } from './MarginSummaryV1'

/** What the user has for the order: a balance, or margin. */
export const BalanceOrMargin = ({ base, quote }: { base: string; quote: string }) =>
  useSelector(leverageSelector) ? (
    <MarginSummaryV1 asset={quote} />
  ) : (
    <AvailableBalanceV1 base={base} quote={quote} />
  )
