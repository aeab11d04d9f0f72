import { isEqual } from 'es-toolkit/predicate'
import i18next from 'i18next'
import { asyncScheduler, delay, map, merge, type SchedulerLike } from 'rxjs'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { createSentSettings } from '@veltra/api/sentSettings'
import { whenSettled } from '@veltra/api/whenSettled'
import { trackEvent } from '@veltra/app-shared/tracking'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { FuturesApiService } from '../api/FuturesApiService'
import { getErrorKey, getErrorMessage } from '../api/getErrorKey'
import * as actions from './actions'
import { LEVERAGE_PAUSE_IN_MS, OUTCOME_UNKNOWN } from './constants'
import * as select from './selectors'

/** Nobody can trade in the market until then. */
const LONGEST_CHANGE_IN_MS = 30_000

const LEVERAGE_ERRORS: Readonly<Record<string, string>> = {
  MAX_LEVERAGE_OUT_OF_BOUNDS: 'maxOutOfBounds',
  WOULD_CAUSE_LIQUIDATION: 'wouldCauseLiquidation',
  WOULD_EXCEED_MAX_POSITION: 'exceedsMaxPosition',
  INSUFFICIENT_MARGIN: 'insufficientMargin',
  [OUTCOME_UNKNOWN]: 'changeUnknown',
}

const showLeverageError = (code: string, error: unknown) => {
  const reason = LEVERAGE_ERRORS[code]
  const title = code === OUTCOME_UNKNOWN ? 'Errors.noAnswer.title' : 'EditFuturesTrade.errors.leverageTitle'
  ToastService.show({
    title: i18next.t(title),
    text: reason ? i18next.t(`EditFuturesTrade.errors.${reason}`) : findReason(getApiErrorCode(error)),
    tone: 'negative',
    about: actions.updateLeveragePreference.type,
  })
}

const track = (event: 'Edit position success' | 'Edit position error', properties: Record<string, unknown>) =>
  trackEvent(event, { ...properties, product: 'futures' })

type PreferencesClient = Pick<
  FuturesApiService,
  'getLeveragePreferences' | 'getPnlPreferences' | 'setLeveragePreference' | 'setPnlPreference'
>

/** With how much leverage each market trades, and in which currency its profit counts. */
export const createFuturesPreferenceEffects = (
  client: PreferencesClient,
  scheduler: SchedulerLike = asyncScheduler,
) => {
  /** By market; one without trades with cross margin. */
  const sentLeverage = createSentSettings<Readonly<Record<string, number | undefined>>>()
  const sentPnl = createSentSettings<Readonly<Record<string, string>>>()

  const loadLeverage$ = createLoadingStateEpic(
    actions.fetchFuturesLeveragePreferences,
    async () => {
      const correct = sentLeverage.beginRead()
      const { leveragePreferences } = await client.getLeveragePreferences()
      const byMarket = Object.fromEntries(leveragePreferences.map(it => [it.symbol, it.maxLeverage]))
      return Object.entries(correct(byMarket)).flatMap(([symbol, maxLeverage]) =>
        maxLeverage === undefined ? [] : [{ symbol, maxLeverage }],
      )
    },
    (preferences, { payload: { ignoreCache } }, state) => {
      const isKnown =
        select.futuresCreateOrderLeveragePreferencesFetchedAtSelector(state) !== undefined &&
        isEqual(preferences, select.futuresCreateOrderLeveragePreferencesSelector(state))
      return ignoreCache || !isKnown ? actions.setFuturesLeveragePreferences(preferences) : undefined
    },
    // What is being changed is loaded once that is done.
    { filter: (_action, state) => !loadingActionSelector(state, actions.updateLeveragePreference.type) },
  )

  const loadPnl$ = createLoadingStateEpic(
    actions.fetchFuturesPnlPreferences,
    async () => {
      const correct = sentPnl.beginRead()
      const { preferences } = await client.getPnlPreferences()
      const byMarket = Object.fromEntries(preferences.map(it => [it.symbol, it.pnlCurrency]))
      return Object.entries(correct(byMarket)).map(([symbol, pnlCurrency]) => ({ symbol, pnlCurrency }))
    },
    (preferences, { payload: { ignoreCache } }, state) => {
      const isKnown =
        select.futuresCreateOrderPnlPreferencesFetchedAtSelector(state) !== undefined &&
        isEqual(preferences, select.futuresCreateOrderPnlPreferencesSelector(state))
      return ignoreCache || !isKnown ? actions.setFuturesPnlPreferences(preferences) : undefined
    },
  )

  const changeLeverage$ = createLoadingStateEpic(
    actions.updateLeveragePreference,
    async ({ payload: { symbol, leverage } }, state, signal) => {
      const market = symbol ?? select.futuresCreateOrderActiveInstrumentSelector(state) ?? ''
      await new Promise<void>(resolve => void scheduler.schedule(resolve, LEVERAGE_PAUSE_IN_MS))
      if (!signal.aborted) await client.setLeveragePreference(market, leverage)
      return market
    },
    (market, { payload: { symbol, leverage } }, state) => {
      if (symbol) track('Edit position success', { pair: symbol, leverage })
      sentLeverage.keep({ [market]: leverage })
      const others = select
        .futuresCreateOrderLeveragePreferencesSelector(state)
        .filter(it => it.symbol !== market)
      const changed = leverage === undefined ? [] : [{ symbol: market, maxLeverage: leverage }]
      return [
        // The next order may be reviewed before the list has come anew.
        actions.setFuturesLeveragePreferences([...others, ...changed]),
        actions.updateLeveragePreferenceSuccess(leverage, symbol),
      ]
    },
    {
      scheduler,
      timeout: LONGEST_CHANGE_IN_MS,
      onCatchError: (error, { payload: { symbol, leverage } }) => {
        const code = isRefusal(error) ? getErrorKey(error) : OUTCOME_UNKNOWN
        showLeverageError(code, error)
        if (symbol) track('Edit position error', { pair: symbol, leverage })
        return actions.updateLeveragePreferenceError(code)
      },
    },
  )

  /** A change is still under way while it tells its end. */
  const loadChangedLeverage$: Effect = action$ =>
    merge(
      action$.pipe(
        ofType(actions.updateLeveragePreferenceSuccess),
        whenSettled(scheduler),
        map(() => actions.fetchFuturesLeveragePreferences(true)),
      ),
      action$.pipe(
        ofType(actions.updateLeveragePreferenceError),
        map(() => actions.fetchFuturesLeveragePreferences()),
      ),
    ).pipe(delay(0, scheduler))

  const changePnl$ = createLoadingStateEpic(
    actions.updatePnlPreference,
    ({ payload: { symbol, pnlPreference } }) => client.setPnlPreference(symbol, pnlPreference),
    (_result, { payload: { symbol, pnlPreference } }) => {
      track('Edit position success', { pair: symbol, pnlPreference })
      sentPnl.keep({ [symbol]: pnlPreference })
      return [actions.updatePnlPreferenceSuccess(), actions.fetchFuturesPnlPreferences(true)]
    },
    {
      onCatchError: (error, { payload: { symbol, pnlPreference } }) => {
        track('Edit position error', { pair: symbol, pnlPreference })
        return [
          actions.updatePnlPreferenceError(isRefusal(error) ? getErrorMessage(error) : OUTCOME_UNKNOWN),
          actions.fetchFuturesPnlPreferences(),
        ]
      },
    },
  )

  return { loadLeverage$, loadPnl$, changeLeverage$, loadChangedLeverage$, changePnl$ }
}
