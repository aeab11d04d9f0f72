import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { LeverageStatus } from '@veltra/order-form/LeverageStatus'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { useSpotMarginTradingStats } from '../../hooks/useSpotMarginTradingStats'
import { OrderReviewField, ReviewRow } from './OrderReviewField'

type SMV2DetailsProps = Pick<
  TradeDetails,
  'base' | 'quote' | 'price' | 'amount' | 'tradeType' | 'orderType' | 'leverage'
> & { isSent?: boolean }

/** Whether the order uses margin, and what that makes of the whole account. */
export const SMV2Details = ({
  base,
  quote,
  tradeType,
  orderType,
  leverage,
  isSent,
  ...order
}: SMV2DetailsProps) => {
  const { t } = useTranslation()
  const say = (key: string) => t(`CreateTrade.OrderConfirmation.${key}`)
  const isShown = useSelector(isSMv2EnabledSelector)
  // The estimate moves with the market, and each change would ask the exchange again.
  const [{ price, amount }] = useState(order)
  const { spotMarginTradingStats: stats } = useSpotMarginTradingStats(
    orderType,
    {
      market: `${base}/${quote}`,
      transaction_type: tradeType,
      transaction_price: new NumberValue(price).toString(),
      transaction_qty: new NumberValue(amount).toString(),
    },
    // Of an account that has traded already, the exchange would tell what the same order did once more.
    { enabled: !!leverage && !isSent },
  )
  if (!isShown) return null
  return (
    <>
      <OrderReviewField
        label={say('headings.margin')}
        value={say(leverage ? 'marginEnabled' : 'marginDisabled')}
      />
      {!!leverage && (
        <ReviewRow label={say('headings.projectedPortfolioState')}>
          <LeverageStatus
            status={stats?.proj_equity_status}
            leverage={stats?.proj_leverage ? Number(stats.proj_leverage) : undefined}
          />
        </ReviewRow>
      )}
    </>
  )
}
