import { mergeMap } from 'rxjs'
import type { TrailingUnit } from '@veltra/api/enumerations'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type ActionFrom, type ActionSource, type Effect } from '@veltra/framework/effects'
import type { NumberRecord } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { DEFAULT_DECIMAL_PRECISION } from '@veltra/market-data/constants'
import { tickersService } from '@veltra/market-data/tickers/service'
import * as actions from './actions'
import { changeTrailingValue } from './amounts'
import { changeOrderType } from './changeOrderType'
import { followAmount, followPrice, followPrice2, followTotal } from './linkValues'
import { tradeAssetPairSelector, tradeSavedBaseAndQuoteSelector } from './market'
import type { OrderForm } from './OrderForm'
import { assetPairIdSelector, currentOrderFormSelector } from './selectors'
import { NO_ERRORS } from './state'

type GetTicker = typeof tickersService.getTicker

/** Answers each action with the state that the form has after it. */
const answer =
  <Source extends ActionSource>(
    sources: readonly Source[],
    getActions: (action: ActionFrom<Source>, form: OrderForm, state: RootState) => readonly Action[],
  ): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(...sources),
      mergeMap(action => getActions(action, currentOrderFormSelector(state$.value), state$.value)),
    )

/** Writes what follows from a change of the form. */
const follow = (
  sources: readonly ActionSource[],
  getChange: (form: OrderForm, state: RootState) => Partial<OrderForm> | undefined,
) =>
  answer(sources, (_action, form, state) => {
    const change = getChange(form, state)
    return change ? [actions.setOrderFormState(assetPairIdSelector(state), { ...form, ...change })] : []
  })

const createAmountUpdated$ = (getTicker: GetTicker) =>
  follow([actions.setAmount], (form, state) => {
    const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
    return followAmount(form, tradeAssetPairSelector(state), () => getTicker(base, quote))
  })

const priceUpdated$ = follow([actions.setPrice, actions.setTrailingStopMaxDeviation], (form, state) =>
  followPrice(form, tradeAssetPairSelector(state)),
)
const price2Updated$ = follow([actions.setPrice2], (form, state) =>
  followPrice2(form, tradeAssetPairSelector(state)),
)
const totalUpdated$ = follow([actions.setTotal], (form, state) =>
  followTotal(form, tradeAssetPairSelector(state)),
)
const leverageUpdated$ = follow([actions.setLeverage], () => ({ amount: null, total: null }))

const orderTypeUpdated$ = answer([actions.setOrderType], ({ payload: { orderType } }, form, state) =>
  orderType === form.orderType
    ? []
    : [
        actions.setOrderFormState(assetPairIdSelector(state), changeOrderType(form, orderType)),
        actions.setOrderFormErrors(NO_ERRORS),
      ],
)

/** The same distance in the unit that the user has just chosen. */
const convertDeviation = (
  deviation: NumberRecord | null,
  { price }: OrderForm,
  unit: TrailingUnit,
  state: RootState,
) => {
  const decimals = tradeAssetPairSelector(state)?.pair_decimals ?? DEFAULT_DECIMAL_PRECISION
  return deviation && price ? [changeTrailingValue(deviation, price, unit, decimals)] : []
}

const trailingStopUnitChange$ = answer(
  [actions.setTrailingStopMaxDeviationUnit],
  ({ payload }, form, state) =>
    convertDeviation(form.trailingStopMaxDeviation, form, payload.trailingStopDeviationUnit, state).map(
      value => actions.setTrailingStopMaxDeviation(value),
    ),
)
const closeTrailingStopUnitChange$ = answer(
  [actions.setCloseTrailingStopMaxDeviationUnit],
  ({ payload }, form, state) =>
    convertDeviation(form.closeTrailingStopMaxDeviation, form, payload.trailingStopDeviationUnit, state).map(
      value => actions.setCloseTrailingStopMaxDeviation(value),
    ),
)

export const createOrderValuesEffects = (getTicker: GetTicker): readonly Effect[] => [
  createAmountUpdated$(getTicker),
  priceUpdated$,
  price2Updated$,
  totalUpdated$,
  leverageUpdated$,
  orderTypeUpdated$,
  trailingStopUnitChange$,
  closeTrailingStopUnitChange$,
]

export const updateOrderValuesEffects = createOrderValuesEffects((base, quote) =>
  tickersService.getTicker(base, quote),
)
