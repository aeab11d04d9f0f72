import { keyBy } from 'es-toolkit/array'
import { catchError, defer, EMPTY, finalize, mergeMap } from 'rxjs'
import { OpenPositionsActions } from '@veltra/api/apiSlice'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import { getOpenPositions } from '@veltra/api/operations/positions'
import { recordError } from '@veltra/app-shared/recordError'
import { trackingService } from '@veltra/app-shared/tracking'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic, type LoadingStateOptions } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type ActionFrom, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import * as actions from './actions'
import { createClosingOrder } from './closingOrder'
import { toOpenPosition, type OpenPosition } from './openPosition'
import {
  openPositionByMarketSelector,
  singleOpenPositionByIdSelector,
  spotOpenBundledPositionsSelector,
} from './selectors'

type GetPositions = typeof getOpenPositions

const OPTIONS = {
  filter: (_action: Action, state: RootState) => isAuthenticatedSelector(state),
  cancelStream: filterSignOutAction,
  timeout: 30_000,
  retries: 3,
  retryDelay: 3000,
}
const QUERY = { profit_loss: true, preferred_asset_name: 'new' } as const

const tellOfError = (error: unknown) =>
  actions.positionsSetError(actions.fetchBundledPositions.type, parseApiError(error))

/** Whoever waits for the first positions hears of a failure at once; those that are there may miss a beat. */
const BUNDLED_OPTIONS: LoadingStateOptions<Action> = {
  ...OPTIONS,
  onEachError: (error, _action, state) =>
    spotOpenBundledPositionsSelector(state) ? undefined : tellOfError(error),
  onCatchError: tellOfError,
}

const createLoads = (getPositions: GetPositions): readonly Effect[] => {
  const loadBundled = async () => {
    const { data } = await getPositions({ query: { ...QUERY, consolidation: 'market' } })
    return (data.result ?? []).map(toOpenPosition)
  }
  const loadSingle = async () => {
    const { data } = await getPositions({ query: QUERY })
    return (data.result ?? []).map(toOpenPosition)
  }
  const storeBundled = (positions: readonly OpenPosition[]) =>
    actions.storeBundledPositions(keyBy(positions, ({ pair }) => pair))
  const storeSingle = (positions: readonly OpenPosition[]) =>
    actions.storeOpenPositions(keyBy(positions, ({ transaction_id = '' }) => transaction_id))

  return [
    createLoadingStateEpic(actions.fetchBundledPositions, loadBundled, storeBundled, {
      ...BUNDLED_OPTIONS,
      throttleMs: 5000,
    }),
    // A new order on margin changes the positions at once.
    createLoadingStateEpic(
      [actions.pollBundledPositions, OpenPositionsActions.fetchDirect],
      loadBundled,
      storeBundled,
      BUNDLED_OPTIONS,
    ),
    createLoadingStateEpic(actions.fetchOpenPositions, loadSingle, storeSingle, {
      ...OPTIONS,
      throttleMs: 3000,
    }),
    createLoadingStateEpic(
      [actions.pollOpenPositions, OpenPositionsActions.fetchDirect],
      loadSingle,
      storeSingle,
      OPTIONS,
    ),
  ]
}

const CLOSING = 'Closing Position'

type ClosePayload = ActionFrom<typeof actions.closePositions>['payload']

const findPosition = (state: RootState, { positionId, assetPairId }: ClosePayload) => {
  if (positionId) return singleOpenPositionByIdSelector(state, { positionId })
  return assetPairId ? openPositionByMarketSelector(state, { assetPairId }) : undefined
}

const closePosition$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(actions.closePositions),
    mergeMap(({ payload }) => {
      const state = state$.value
      const position = findPosition(state, payload)
      if (!position) return EMPTY
      trackingService.startEvent(CLOSING).catch(recordError)
      return defer(() => createClosingOrder(state, position, payload.settle)).pipe(
        catchError((fault: unknown) => {
          recordError(fault)
          return EMPTY
        }),
        finalize(() => void trackingService.endEvent(CLOSING).catch(recordError)),
      )
    }),
  )

export const createPositionsEffects = (getPositions: GetPositions): readonly Effect[] => [
  ...createLoads(getPositions),
  closePosition$,
]

export const positionsEffects = createPositionsEffects(getOpenPositions)
