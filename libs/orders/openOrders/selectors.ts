import { createSelector } from 'reselect'
import {
  makerFeesSelector,
  openOrdersWebSocketsHaveLoadedSelector,
  spotOpenOrdersSelector,
  takerFeesSelector,
} from '@veltra/api/apiSlice/selectors'
import { FETCH_OPEN_ORDERS } from '@veltra/api/apiSlice/actions/openOrders'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { loadingActionSelector } from '@veltra/framework/loading'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { isFuturesTradingAllowedToConnectSelector } from '@veltra/futures/slice/access'
import {
  futuresOpenOrdersByInstrumentSelector,
  futuresOpenOrdersSelector,
} from '@veltra/futures/slice/orders'
import { getFee } from '../form/estimatedFee'
import type { OpenOrder, Order, SpotOpenOrder } from '../order'

interface OrderParams {
  orderId: string
}

interface PairParams {
  base: string
  quote: string
}

interface MarketParams extends PairParams {
  /** The symbol of a future. */
  instrument?: string
}

// One order

export const openOrderIdFromProps = (_state: RootState, { orderId }: OrderParams) => orderId
export const openOrderFromPropsSelector = (state: RootState, { orderId }: OrderParams): Order | undefined =>
  spotOpenOrdersSelector(state)?.[orderId]

/** A pair is known by other names to those who tell of orders, but its codes are always the exchange's. */
const addAssets = (orderId: string, order: Order): SpotOpenOrder => {
  const [base = '', quote = ''] = order.pair.split('/')
  return { ...order, orderId, base, quote }
}

export const GetFormattedOpenOrder = createCachedSelector(
  ({ orderId }: OrderParams) => orderId,
  ({ orderId }) =>
    createSelector([state => openOrderFromPropsSelector(state, { orderId })], order =>
      order ? addAssets(orderId, order) : null,
    ),
)

const getPairId = ({ pair }: Order) => pair.replace('/', '')

/** What takers and makers pay in the order's market; null while it isn't known. */
export const OpenOrderFees = createCachedSelector(
  ({ orderId }: OrderParams) => orderId,
  ({ orderId }) =>
    createSelector(
      [takerFeesSelector, makerFeesSelector, state => openOrderFromPropsSelector(state, { orderId })],
      (takerFees, makerFees, order) =>
        takerFees && makerFees && order
          ? { taker: takerFees[getPairId(order)], maker: makerFees[getPairId(order)] }
          : null,
    ),
)

/** A decimal in the currency of the order's fee; null while it can't be told. */
export const OpenOrderEstimatedFee = createCachedSelector(
  ({ orderId }: OrderParams) => orderId,
  ({ orderId }) =>
    createSelector(
      [state => OpenOrderFees(state, { orderId }), state => openOrderFromPropsSelector(state, { orderId })],
      (fees, order) => {
        if (!fees || !order) return null
        const { price, price2, flags, side: tradeType, type: orderType } = order
        const amount = new NumberValue(order.size)
        // The size of some is the sum for which they trade.
        const total = flags.volumeInQuoteCurrency ? amount : amount.multiply(price2 || price)
        // A limit that waits in the book is a maker's; one behind a trigger may trade as soon as that sets it off.
        const terms = { tradeType, orderType, postOnly: flags.postOnly, ioc: false, price, price2 }
        return getFee({ ...terms, amount, total }, flags.feeInBaseCurrency ? 'base' : 'quote', fees)
      },
    ),
)

// Lists, the order that was opened last first

const byOpenedTime = (one: { openedTime: Date }, other: { openedTime: Date }) =>
  other.openedTime.getTime() - one.openedTime.getTime()

export const spotOpenOrdersFormattedSelector = createSelector([spotOpenOrdersSelector], orders =>
  Object.entries(orders ?? {})
    .map(([orderId, order]) => addAssets(orderId, order))
    .sort(byOpenedTime),
)

/** Spot and margin orders, then those of futures when the user trades them. */
export const openOrdersSelector = createSelector(
  [spotOpenOrdersFormattedSelector, futuresOpenOrdersSelector, isFuturesTradingAllowedToConnectSelector],
  (spot, futures, hasFutures): readonly OpenOrder[] => (hasFutures ? [...spot, ...futures] : spot),
)
export const openOrderLengthSelector = (state: RootState) => openOrdersSelector(state).length

/** How many spot and margin orders are open. */
export const AllOpenOrdersCount = (state: RootState) =>
  Object.keys(spotOpenOrdersSelector(state) ?? {}).length
export const hasOpenSpotOrdersSelector = (state: RootState) => AllOpenOrdersCount(state) > 0

export const OpenOrdersOfBaseAndQuote = createCachedSelector(
  ({ base, quote }: PairParams) => `${base}/${quote}`,
  ({ base, quote }) =>
    createSelector([spotOpenOrdersFormattedSelector], orders =>
      orders.filter(order => order.base === base && order.quote === quote),
    ),
)

/** The orders of one market. */
export const openOrdersOfBaseQuoteInstrument = (
  state: RootState,
  { base, quote, instrument }: MarketParams,
): readonly OpenOrder[] =>
  instrument
    ? futuresOpenOrdersByInstrumentSelector(state, { instrument })
    : OpenOrdersOfBaseAndQuote(state, { base, quote })

/** The orders of all markets but one. */
export const openOrdersOfNotBaseQuoteInstrumentSelector = createCachedSelector(
  ({ base, quote, instrument = '' }: MarketParams) => `${base}/${quote}/${instrument}`,
  ({ base, quote, instrument }) =>
    createSelector(
      [spotOpenOrdersFormattedSelector, futuresOpenOrdersSelector],
      (spot, futures): readonly OpenOrder[] =>
        [
          ...spot.filter(order => instrument || order.base !== base || order.quote !== quote),
          ...futures.filter(order => order.instrument !== instrument),
        ].sort(byOpenedTime),
    ),
)

const NO_LEVERAGE = /^(none)?$/i

/** An asset's orders without margin, and those that hold it back to buy something else. */
export const openSpotOrdersOfAssetSelector = createCachedSelector(
  ({ assetId }: { assetId: string }) => assetId,
  ({ assetId }) =>
    createSelector([spotOpenOrdersFormattedSelector], orders =>
      orders.filter(
        ({ base, quote, side, leverage }) =>
          (base === assetId || (quote === assetId && side === 'buy')) && NO_LEVERAGE.test(leverage),
      ),
    ),
)

export const isOpenOrdersLoadingSelector = (state: RootState) =>
  isAuthenticatedSelector(state)
    ? !openOrdersWebSocketsHaveLoadedSelector(state)
    : loadingActionSelector(state, FETCH_OPEN_ORDERS)
