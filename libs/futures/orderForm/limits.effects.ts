import {
  asyncScheduler,
  catchError,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { appStateSelector } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import type { FuturesApiService } from '../api/FuturesApiService'
import { isFuturesSignedInSelector } from '../slice/access'
import * as actions from './actions'
import { DEFAULT_FUTURES_ORDER_DECIMALS, FuturesFormErrorFlags } from './constants'
import * as select from './selectors'
import { cutSize, isMaxOrderEqual } from './sizes'

const TYPING_PAUSE_IN_MS = 100
const MAX_ORDER_PERIOD_IN_MS = 2000
const MARGIN_PERIOD_IN_MS = 5000

const followsMarket = (action: Action) =>
  !!(action as { payload?: { followsMarket?: boolean } }).payload?.followsMarket

/** An offered price moves with the market. Only its first one is news: the polls read the others as they come. */
const skipMovesOfMarket = distinctUntilChanged<Action>(
  (last, next) => followsMarket(last) && followsMarket(next),
)

const toNumber = (value?: NumberValue | null) => value?.toNumber() ?? 0

/** What a poll asks for: the active form of a user who is there. */
const readForm = (state: RootState) => {
  const symbol = select.futuresCreateOrderActiveInstrumentSelector(state)
  const form = select.activeFuturesCreateOrderFormSelector(state)
  const isWatched = appStateSelector(state) === 'active' && isFuturesSignedInSelector(state)
  if (!symbol || !form || !isWatched) return undefined
  return {
    symbol,
    orderType: form.orderType,
    side: form.side,
    size: toNumber(select.activeFuturesCreateOrderSizeSelector(state)),
    limitPrice: toNumber(select.activeFuturesCreateOrderLimitPriceSelector(state)),
  }
}

const isActive = (state: RootState, symbol: string) =>
  select.futuresCreateOrderActiveInstrumentSelector(state) === symbol

/** The margin may have become too small for the size that is entered. */
const checkSize = (state: RootState): Action[] => {
  // An order that is on its way binds margin of its own.
  if (loadingActionSelector(state, actions.submitFuturesOrder.type)) return []
  const instrument = select.futuresCreateOrderActiveInstrumentSelector(state)
  const type = select.activeFuturesCreateOrderOrderTypeSelector(state)
  const size = select.activeFuturesCreateOrderSizeSelector(state)
  const max = select.activeFuturesCreateOrderMaxOrderSizeSelector(state)
  if (!instrument || (type !== 'market' && type !== 'limit')) return []
  if (!size || size.isZero() || max === undefined) return []
  if (size.lte(max)) {
    const isFlagged = select.isActiveFuturesCreateOrderSizeValidationFlaggedSelector(state)
    return isFlagged ? [actions.setFuturesOrderFormValidations({ size: null })] : []
  }
  const control = select.futuresCreateOrderFormFocusedControlSelector(state)
  // Without any margin, as while a transfer is on its way, nothing would be left of what was typed.
  if (control === 'size' || max === 0) {
    return [actions.setFuturesOrderFormValidations({ size: FuturesFormErrorFlags.IS_OVER_MAX })]
  }
  const { quantityDecimals } = select.activeFuturesInstrumentSelector(state) ?? DEFAULT_FUTURES_ORDER_DECIMALS
  const cut = actions.setFuturesOrderFormSize(instrument, cutSize(max, quantityDecimals))
  // A total that was typed would go on standing beside the size that it can't buy.
  return control === 'total' ? [cut, actions.setFuturesOrderFormFocusedControl(null)] : [cut]
}

type LimitsClient = Pick<FuturesApiService, 'maxOrderSize' | 'getInitialMarginRequirements'>

/** Ask the exchange, while the order panel is open, how large the order may be and what it binds. */
export const createFuturesLimitEffects = (
  client: LimitsClient,
  scheduler: SchedulerLike = asyncScheduler,
) => {
  /** Asks at once and then again and again, until the panel closes. A late answer is dropped. */
  const poll = (action$: Observable<Action>, period: number, ask: () => Observable<Action>) =>
    timer(0, period, scheduler).pipe(
      switchMap(ask),
      takeUntil(action$.pipe(ofType(actions.setFuturesOrderFormIsClosed))),
    )

  const futuresCheckLeverage$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.setFuturesLeveragePreferences),
      filter(() => select.futuresCreateOrderIsOpenSelector(state$.value)),
      switchMap(() => action$.pipe(ofType(actions.setFuturesOrderMaxOrderSize))),
      mergeMap(() => checkSize(state$.value)),
    )

  const futuresGetMaxOrderSize$: Effect = (action$, state$) => {
    const ask = () => {
      const form = readForm(state$.value)
      const isTrailing = form?.orderType === 'trailing-stop'
      if (!form || !(isTrailing || form.orderType === 'market' || form.orderType === 'limit')) return EMPTY
      const { symbol, limitPrice } = form
      const type = isTrailing ? 'market' : form.orderType
      return defer(() => client.maxOrderSize(symbol, type, type === 'market' ? undefined : limitPrice)).pipe(
        filter(
          answer =>
            isActive(state$.value, symbol) &&
            !isMaxOrderEqual(select.activeFuturesCreateOrderMaxOrderSelector(state$.value), answer),
        ),
        map(answer => actions.setFuturesOrderMaxOrderSize(answer)),
        catchError(() => EMPTY),
      )
    }
    return action$.pipe(
      ofType<{ type: string } & ((...args: never[]) => Action)>(
        actions.setFuturesOrderFormIsOpen,
        actions.fetchFuturesLeveragePreferences,
        actions.setFuturesOrderFormLimitPrice,
        actions.setFuturesOrderFormLimitPriceWithTotal,
      ),
      skipMovesOfMarket,
      // The poll before ends at once: its answer would cut the size that a total buys at the new price.
      switchMap(() =>
        timer(TYPING_PAUSE_IN_MS, scheduler).pipe(
          filter(
            () =>
              select.futuresCreateOrderIsOpenSelector(state$.value) &&
              !!select.futuresCreateOrderActiveInstrumentSelector(state$.value),
          ),
          switchMap(() => poll(action$, MAX_ORDER_PERIOD_IN_MS, ask)),
        ),
      ),
    )
  }

  const futuresGetInitialMarginRequirements$: Effect = (action$, state$) => {
    const unknown = actions.setFuturesOrderRequiredMargin()
    const ask = (): Observable<Action> => {
      const form = readForm(state$.value)
      if (!form?.size || (form.orderType !== 'market' && form.orderType !== 'limit')) return of(unknown)
      const limitPrice = form.orderType === 'limit' ? form.limitPrice : undefined
      return defer(() => client.getInitialMarginRequirements({ ...form, limitPrice })).pipe(
        map(({ initialMarginBuy: buy, initialMarginSell: sell, ...errors }) => {
          const hasFailed = errors.initialMarginBuyError || errors.initialMarginSellError
          return hasFailed ? unknown : actions.setFuturesOrderRequiredMargin({ buy, sell })
        }),
        catchError(() => of(unknown)),
      )
    }
    return action$.pipe(
      ofType<{ type: string } & ((...args: never[]) => Action)>(
        actions.setFuturesOrderFormIsOpen,
        actions.setFuturesOrderFormOrderType,
        actions.setFuturesOrderFormTradeSide,
        actions.setFuturesOrderFormSize,
        actions.setFuturesOrderFormLimitPrice,
        actions.setFuturesOrderFormPrefilled,
        actions.setFuturesOrderFormActiveInstrument,
        actions.setFuturesLeveragePreferences,
      ),
      skipMovesOfMarket,
      filter(() => !!select.futuresCreateOrderActiveInstrumentSelector(state$.value)),
      switchMap(() => poll(action$, MARGIN_PERIOD_IN_MS, ask)),
    )
  }

  return { futuresCheckLeverage$, futuresGetMaxOrderSize$, futuresGetInitialMarginRequirements$ }
}
