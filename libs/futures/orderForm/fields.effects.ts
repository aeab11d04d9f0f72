import { asyncScheduler, concatMap, debounceTime, filter, map, mergeMap, type SchedulerLike } from 'rxjs'
import { isLimitOrderType, isTriggerMarketOrderType } from '@veltra/app-shared/utils/orders'
import { ofType, type Effect } from '@veltra/framework/effects'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import {
  calcOffsetWithDirection,
  changeTrailingValue,
  currencyOffsetFn,
  percentOffsetFn,
} from '@veltra/order-form/amounts'
import type { FuturesPositionsService } from '../positions/FuturesPositionsService'
import * as actions from './actions'
import { DEFAULT_FUTURES_ORDER_DECIMALS } from './constants'
import { getMarketPrice, type TickerSource } from './market'
import * as select from './selectors'
import { calculateSizeFromTotal, createTotalKeeper } from './sizes'
import { DEFAULT_TRAILING_DEVIATION, type FuturesOrderForm } from './state'

const TYPING_PAUSE_IN_MS = 250

const decimalsOf = (state: RootState) =>
  select.activeFuturesInstrumentSelector(state) ?? DEFAULT_FUTURES_ORDER_DECIMALS

const getOffset = ({ side, ...form }: FuturesOrderForm, priceDecimals: number) => {
  if (form.orderType !== 'trailing-stop' || !form.trailingStopMaxDeviation) return undefined
  const createOffset =
    form.trailingStopDeviationUnit === 'quote_currency' ? currencyOffsetFn : percentOffsetFn
  return createOffset(calcOffsetWithDirection(side, form.trailingStopMaxDeviation), priceDecimals)
}

/** The price at which a total is counted. */
export const getFormPrice = (
  form: Pick<FuturesOrderForm, 'orderType' | 'limitPrice' | 'stopPrice'>,
  marketPrice: NumberValue,
): NumberInput => {
  if (isLimitOrderType(form.orderType)) return form.limitPrice ?? 1
  const isTriggered = isTriggerMarketOrderType(form.orderType) && form.orderType !== 'trailing-stop'
  return isTriggered ? (form.stopPrice ?? 1) : marketPrice
}

type Positions = Pick<FuturesPositionsService, 'getPosition'>

/** Keep the fields of the form in line with each other and with the open position. */
export const createFuturesFieldEffects = (
  tickers: TickerSource,
  positions: Positions,
  scheduler: SchedulerLike = asyncScheduler,
) => {
  const marketPriceOf = (state: RootState) =>
    getMarketPrice(
      tickers,
      select.activeFuturesInstrumentSelector(state),
      select.activeFuturesCreateOrderTradeSideSelector(state),
    )

  const adjustFuturesSizeByTotal$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesOrderFormTotal),
      debounceTime(TYPING_PAUSE_IN_MS, scheduler),
      mergeMap(({ payload: { total } }) => {
        const state = state$.value
        const form = select.activeFuturesCreateOrderFormSelector(state)
        if (!form) return []
        const { quantityDecimals, priceDecimals } = decimalsOf(state)
        const price = getFormPrice(form, marketPriceOf(state))
        const size = calculateSizeFromTotal(total, price, quantityDecimals, getOffset(form, priceDecimals))
        return [actions.setFuturesOrderFormSize(size)]
      }),
    )

  const futuresSetupClosePosition$: Effect = action$ =>
    action$.pipe(
      ofType(actions.closeFuturesPositionOrder),
      concatMap(({ payload: { instrument } }) => {
        const position = positions.getPosition(instrument)
        if (!position) return []
        const closing = {
          // An order whose outcome is unknown may still lend the form its id, and this is another order.
          cliOrdId: null,
          orderType: 'market',
          size: position.volume_open ? new NumberValue(position.volume_open).toRecord() : null,
          side: position.type === 'buy' ? 'sell' : 'buy',
          reduceOnly: true,
        } as const
        return [actions.setFuturesOrderFormPrefilled(instrument, closing)]
      }),
    )

  const futuresPrefillOrder$: Effect = action$ =>
    action$.pipe(
      ofType(actions.setFuturesOrderFormPrefilled),
      map(() => setShowTradeTicket(true)),
    )

  const futuresReduceOnlySetSize$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesOrderReduceOnly),
      filter(({ payload }) => payload.reduceOnly && !select.isActiveFuturesSizeSetSelector(state$.value)),
      map(() => positions.getPosition(select.futuresCreateOrderActiveInstrumentSelector(state$.value))),
      filter(position => position !== undefined),
      map(({ volume_open }) => actions.setFuturesOrderFormSize(new NumberValue(volume_open))),
    )

  const futuresTrailingStopUnitChange$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesOrderFormTrailingStopMaxDeviationUnit),
      map(({ payload: { trailingStopDeviationUnit: unit } }) => {
        const state = state$.value
        const form = select.activeFuturesCreateOrderFormSelector(state)
        const deviation = changeTrailingValue(
          form?.trailingStopMaxDeviation ?? DEFAULT_TRAILING_DEVIATION,
          marketPriceOf(state),
          unit,
          decimalsOf(state).priceDecimals,
        )
        return actions.setFuturesOrderFormTrailingStopMaxDeviation(deviation)
      }),
    )

  const keepTotal = createTotalKeeper()
  const updatePriceWithFixedTotal$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesOrderFormLimitPriceWithTotal),
      mergeMap(({ payload: { limitPrice } }) => {
        const state = state$.value
        const form = select.activeFuturesCreateOrderFormSelector(state)
        if (!form) return []
        const changed = keepTotal(form, limitPrice, decimalsOf(state).quantityDecimals)
        const instrument = select.futuresCreateOrderActiveInstrumentSelector(state)
        return [actions.setFuturesOrderFormPrefilled(instrument, { ...form, ...changed })]
      }),
    )

  return {
    adjustFuturesSizeByTotal$,
    futuresSetupClosePosition$,
    futuresPrefillOrder$,
    futuresReduceOnlySetSize$,
    futuresTrailingStopUnitChange$,
    updatePriceWithFixedTotal$,
  }
}
