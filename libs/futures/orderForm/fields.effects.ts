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
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import type { FuturesInstrument } from '../symbols/createFuturesSymbol'
import type { FuturesPositionsService } from '../positions/FuturesPositionsService'
import * as actions from './actions'
import type { CheckedForm } from './checkValidOrder'
import { DEFAULT_FUTURES_ORDER_DECIMALS } from './constants'
import { getMarketPrice, type TickerSource } from './market'
import { calculateSizeFromTotal, createTotalKeeper } from './sizes'
import { DEFAULT_TRAILING_DEVIATION, readFuturesForm } from './state'

const TYPING_PAUSE_IN_MS = 250

/** A market's form with its market, whichever is the active one; nothing while there is no form. */
const readForm = (state: RootState, instrument: string) => {
  const form = readFuturesForm(state.futuresCreateOrder, instrument)
  const market = mapFuturesInstrumentsSelector(state)[instrument] as FuturesInstrument | undefined
  return form ? [{ form, market, decimals: market ?? DEFAULT_FUTURES_ORDER_DECIMALS }] : []
}

const getOffset = ({ side, ...form }: CheckedForm, priceDecimals: number) => {
  if (form.orderType !== 'trailing-stop' || !form.trailingStopMaxDeviation) return undefined
  const createOffset =
    form.trailingStopDeviationUnit === 'quote_currency' ? currencyOffsetFn : percentOffsetFn
  return createOffset(calcOffsetWithDirection(side, form.trailingStopMaxDeviation), priceDecimals)
}

/** The price at which a total is counted; without one it buys nothing yet, in place of a unit for each dollar. */
const getFormPrice = (form: CheckedForm, marketPrice: NumberValue): NumberInput => {
  if (isLimitOrderType(form.orderType)) return form.limitPrice ?? 0
  const isTriggered = isTriggerMarketOrderType(form.orderType) && form.orderType !== 'trailing-stop'
  return isTriggered ? (form.stopPrice ?? 0) : marketPrice
}

/** What a total buys by the prices of a form. */
export const getSizeOfTotal = (
  total: NumberInput | null | undefined,
  form: CheckedForm,
  marketPrice: NumberValue,
  { priceDecimals, quantityDecimals }: Pick<FuturesInstrument, 'priceDecimals' | 'quantityDecimals'>,
) =>
  calculateSizeFromTotal(
    total,
    getFormPrice(form, marketPrice),
    quantityDecimals,
    getOffset(form, priceDecimals),
  )

type Positions = Pick<FuturesPositionsService, 'getPosition'>

/** Keep the fields of the form in line with each other and with the open position. */
export const createFuturesFieldEffects = (
  tickers: TickerSource,
  positions: Positions,
  scheduler: SchedulerLike = asyncScheduler,
) => {
  const adjustFuturesSizeByTotal$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesOrderFormTotal),
      debounceTime(TYPING_PAUSE_IN_MS, scheduler),
      mergeMap(({ payload: { instrument, total } }) =>
        readForm(state$.value, instrument).map(({ form, market, decimals }) => {
          const size = getSizeOfTotal(total, form, getMarketPrice(tickers, market, form.side), decimals)
          return actions.setFuturesOrderFormSize(instrument, size)
        }),
      ),
    )

  const futuresSetupClosePosition$: Effect = action$ =>
    action$.pipe(
      ofType(actions.closeFuturesPositionOrder),
      concatMap(({ payload: { instrument } }) => {
        const position = positions.getPosition(instrument)
        if (!position) return []
        const closing = {
          orderType: 'market',
          size: position.volume_open ? new NumberValue(position.volume_open).toRecord() : null,
          side: position.type === 'buy' ? 'sell' : 'buy',
          reduceOnly: true,
        } as const
        return [
          actions.openFuturesClosingForm(instrument),
          actions.setFuturesOrderFormPrefilled(instrument, closing),
        ]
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
      filter(({ payload }) => payload.reduceOnly),
      mergeMap(({ payload: { instrument } }) => {
        const position = positions.getPosition(instrument)
        return readForm(state$.value, instrument).flatMap(({ form }) =>
          position && !form.size
            ? [actions.setFuturesOrderFormSize(instrument, new NumberValue(position.volume_open))]
            : [],
        )
      }),
    )

  const futuresTrailingStopUnitChange$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesOrderFormTrailingStopMaxDeviationUnit),
      mergeMap(({ payload: { instrument, trailingStopDeviationUnit: unit } }) =>
        readForm(state$.value, instrument).map(({ form, market, decimals }) => {
          const deviation = changeTrailingValue(
            form.trailingStopMaxDeviation ?? DEFAULT_TRAILING_DEVIATION,
            getMarketPrice(tickers, market, form.side),
            unit,
            decimals.priceDecimals,
          )
          return actions.setFuturesOrderFormTrailingStopMaxDeviation(instrument, deviation)
        }),
      ),
    )

  const keepTotal = createTotalKeeper()
  const updatePriceWithFixedTotal$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesOrderFormLimitPriceWithTotal),
      mergeMap(({ payload: { instrument, limitPrice } }) =>
        readForm(state$.value, instrument).map(({ form, decimals }) => {
          const changed = keepTotal(form, limitPrice, decimals.quantityDecimals)
          return actions.setFuturesOrderFormPrefilled(instrument, {
            ...form,
            ...changed,
            followsMarket: false,
          })
        }),
      ),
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
