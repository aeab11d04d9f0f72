import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { OrderType } from '@veltra/api/enumerations'
import { isTriggerOrderType } from '@veltra/app-shared/utils/orders'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isSMv2EnabledSelector, marginIsEnabledSelector } from '@veltra/margin/account/selectors'
import { assetPairHasIndexSelector } from '@veltra/market-data/pairs/pairFacts'
import { setLeverage } from '@veltra/order-form/draft/actions'
import {
  assetPairIdSelector,
  leverageSelector,
  orderTypeSelector,
  sideFormPurposeSelector,
} from '@veltra/order-form/draft/selectors'
import { useTicketMarket } from '../hooks/useTicketMarket'
import { ConditionalCloseRow } from './ConditionalCloseRow'
import { FeeRow } from './FeeRow'
import { ReduceOnlyRow } from './ReduceOnlyRow'
import { PostOnlyRow, ToggleMarginRow } from './switches'
import { TimeInForceRow } from './TimeInForceRow'
import { TriggerSignalRow } from './TriggerSignalRow'

const isOneOf =
  (...types: OrderType[]) =>
  (type: OrderType) =>
    types.includes(type)

const tradesAtOnce = isOneOf('market', 'settle-position')
const hasNoFollower = isOneOf('settle-position', 'iceberg')

/** How the order trades, beyond its price and size. */
export const MoreOptions = ({ scrollToEnd }: { scrollToEnd: () => void }) => {
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const { base, quote } = useTicketMarket()
  const orderType = useSelector(orderTypeSelector)
  const hasLeverage = !!useSelector(leverageSelector)
  const hasIndex = useParameterizedSelector(assetPairHasIndexSelector, { base, quote })
  const isSMv2Enabled = useSelector(isSMv2EnabledSelector)
  const isMarginEnabled = useSelector(marginIsEnabledSelector)

  // Without margin, an order that closes a position would trade the user's own coins. An open order keeps what it has.
  const isDraft = useSelector(sideFormPurposeSelector) === undefined
  const hasForbiddenMargin = hasLeverage && isSMv2Enabled && !isMarginEnabled && isDraft
  useEffect(() => {
    if (hasForbiddenMargin) dispatch(setLeverage(pair, null))
  }, [dispatch, pair, hasForbiddenMargin])

  return (
    <>
      {isSMv2Enabled && isMarginEnabled && <ToggleMarginRow />}
      <FeeRow />
      {orderType === 'limit' && <PostOnlyRow />}
      {!tradesAtOnce(orderType) && <TimeInForceRow orderType={orderType} />}
      {hasLeverage && <ReduceOnlyRow />}
      {isTriggerOrderType(orderType) && hasIndex && <TriggerSignalRow />}
      {!hasNoFollower(orderType) && <ConditionalCloseRow orderType={orderType} scrollToEnd={scrollToEnd} />}
    </>
  )
}
