import { useSelector } from 'react-redux'
import { leverageSelector, orderTypeSelector } from '@veltra/order-form/draft/selectors'
import { AvailableBalanceV1 } from './AvailableBalanceV1'
import { MarginSummaryV1 } from './MarginSummaryV1'

/** What the user has for the order: a balance, or margin. A settlement is paid from the balance, too. */
export const BalanceOrMargin = ({ base, quote }: { base: string; quote: string }) => {
  const hasMargin = !!useSelector(leverageSelector)
  const isSettling = useSelector(orderTypeSelector) === 'settle-position'
  return (
    <>
      {(!hasMargin || isSettling) && <AvailableBalanceV1 base={base} quote={quote} />}
      {hasMargin && <MarginSummaryV1 asset={quote} />}
    </>
  )
}
