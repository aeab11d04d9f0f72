import { mergeMap } from 'rxjs'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import type { TrailingUnit } from '@veltra/api/enumerations'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { NumberRecord } from '@veltra/framework/NumberValue'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'
import { findHighest } from '@veltra/market-data/pairs/leverages'
import { GetAssetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { tickersService } from '@veltra/market-data/tickers/service'
import * as actions from '@veltra/order-form/draft/actions'
import { changeTrailingValue } from '@veltra/order-form/amounts'
import { changeOrderType } from './changeOrderType'
import { followAmount, followPrice, followPrice2, followTotal } from './linkValues'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import { orderFormSelector } from '@veltra/order-form/draft/selectors'
import { NO_ERRORS } from '@veltra/order-form/draft/state'

type GetTicker = typeof tickersService.getTicker

/** A change of one form. */
type Change = Action & { payload: { pair: string } }
type Source<Made extends Change> = ((...args: never[]) => Made) & { type: string }

/** Answers each change of a form with what that form has become, whichever is the current one. */
const answer =
  <Made extends Change>(
    sources: readonly Source<Made>[],
    getActions: (change: Made['payload'], form: OrderForm, market?: AssetPair) => readonly Action[],
  ): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(...sources),
      mergeMap(action => {
        const { payload } = action as Made
        const market = GetAssetPairFromAssetPairId(state$.value, { assetPairId: payload.pair })
        return getActions(payload, orderFormSelector(state$.value, payload), market)
      }),
    )

/** Writes what follows from a change of the form. */
const follow = <Made extends Change>(
  sources: readonly Source<Made>[],
  getChange: (form: OrderForm, market?: AssetPair) => Partial<OrderForm> | undefined,
) =>
  answer(sources, ({ pair }, form, market) => {
    const change = getChange(form, market)
    return change ? [actions.setOrderFormState(pair, { ...form, ...change })] : []
  })

const createAmountUpdated$ = (getTicker: GetTicker) =>
  follow([actions.setAmount], (form, market) =>
    followAmount(form, market, () => market && getTicker(market.base_asset, market.quote_asset)),
  )

const priceUpdated$ = follow<Change>([actions.setPrice, actions.setTrailingStopMaxDeviation], followPrice)
const price2Updated$ = follow([actions.setPrice2], followPrice2)
const totalUpdated$ = follow([actions.setTotal], followTotal)

/** Orders on margin take the most that their side offers. Where that is none, it is up to the user to go without. */
const tradeTypeUpdated$ = follow([actions.setTradeType], ({ tradeType, leverage }, market) => {
  const highest = findHighest(market?.[tradeType === 'buy' ? 'leverage_buy' : 'leverage_sell'] ?? [])
  return leverage && highest ? { leverage: highest } : undefined
})
const leverageUpdated$ = follow([actions.setLeverage], () => ({ amount: null, total: null }))

/** These trade away from the price that another type takes over, so their total is not that of the other type. */
const takePrice = (before: OrderForm, form: OrderForm, market?: AssetPair) =>
  before.orderType === 'trailing-stop' || isTriggerWithLimitPriceOrderType(before.orderType)
    ? { ...form, ...(followPrice(form, market) ?? followPrice2(form, market)) }
    : form

const orderTypeUpdated$ = answer([actions.setOrderType], ({ pair, orderType }, form, market) =>
  orderType === form.orderType
    ? []
    : [
        actions.setOrderFormState(pair, takePrice(form, changeOrderType(form, orderType), market)),
        actions.setOrderFormErrors(NO_ERRORS),
      ],
)

/** The same distance in the unit that the user has just chosen. */
const convertDeviation = (
  deviation: NumberRecord | null,
  { price }: OrderForm,
  unit: TrailingUnit,
  decimals = DEFAULT_DECIMAL_PRECISION,
) => (deviation && price ? [changeTrailingValue(deviation, price, unit, decimals)] : [])

const trailingStopUnitChange$ = answer(
  [actions.setTrailingStopMaxDeviationUnit],
  ({ pair, trailingStopDeviationUnit: unit }, form, market) =>
    convertDeviation(form.trailingStopMaxDeviation, form, unit, market?.pair_decimals).map(value =>
      actions.setTrailingStopMaxDeviation(pair, value),
    ),
)
const closeTrailingStopUnitChange$ = answer(
  [actions.setCloseTrailingStopMaxDeviationUnit],
  ({ pair, trailingStopDeviationUnit: unit }, form, market) =>
    convertDeviation(form.closeTrailingStopMaxDeviation, form, unit, market?.pair_decimals).map(value =>
      actions.setCloseTrailingStopMaxDeviation(pair, value),
    ),
)

export const createOrderValuesEffects = (getTicker: GetTicker): readonly Effect[] => [
  createAmountUpdated$(getTicker),
  priceUpdated$,
  price2Updated$,
  totalUpdated$,
  tradeTypeUpdated$,
  leverageUpdated$,
  orderTypeUpdated$,
  trailingStopUnitChange$,
  closeTrailingStopUnitChange$,
]

export const updateOrderValuesEffects = createOrderValuesEffects((base, quote) =>
  tickersService.getTicker(base, quote),
)
