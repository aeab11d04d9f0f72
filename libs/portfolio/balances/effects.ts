import {
  concatMap,
  filter,
  first,
  ignoreElements,
  merge,
  mergeMap,
  Observable,
  of,
  type SchedulerLike,
} from 'rxjs'
import { BalancesActions, balancesWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice'
import { getLedgersInfo } from '@veltra/api/operations/ledgers'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { getWalletTransferStatuses, type WalletTransferStatus } from '@veltra/api/operations/wallets'
import { whenSettled } from '@veltra/api/whenSettled'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { earnListAllocations } from '@veltra/earn/actions'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import { futuresBalancesService } from '@veltra/futures/balances/service'
import { areAssetsKnownSelector } from '@veltra/market-data/assets/selectors'
import { createAskWithoutFeed } from '@veltra/web-socket/askWithoutFeed'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { webSocketAuthV2Service } from '@veltra/web-socket/services'
import { whileTokenHolds } from '@veltra/web-socket/state/whileTokenHolds'
import { fetchTransferStatuses, setTransferStatuses, transferSent } from './actions'
import { readBalancesMessage } from './channel'
import { createLimitDelayEffect } from './limitDelay.effects'
import { createArrivalsEffect, createStatusReader, findMissed } from './sentTransfers'

interface Dependencies {
  /** How much of each asset it holds. */
  futuresWallet$: Observable<Readonly<Record<string, number>>>
  feed: { socket: Observable<FeedMessage>; balances: (token: string) => Observable<unknown> }
  getTransferStatuses: (wallet: string) => Promise<readonly WalletTransferStatus[]>
  getTransfers: () => Promise<readonly LedgerRecord[]>
}

/** What is staked is listed some seconds later than the feed tells of it, and would count twice until then, or not at all. */
const readStakesTwice = (scheduler?: SchedulerLike) =>
  mergeMap((action: Action) =>
    action.type === earnListAllocations.type
      ? merge(of(action), of(action).pipe(whenSettled(scheduler)))
      : of(action),
  )

export const createBalancesEffects = (
  { feed, futuresWallet$, getTransferStatuses, getTransfers }: Dependencies,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  const readStatuses = createStatusReader(scheduler)

  const webSocketBalanceSubscriptionManager$: Effect = (_action$, state$) =>
    whileTokenHolds(state$, token => feed.balances(token)).pipe(ignoreElements())

  const webSocketBalancesMessages$: Effect = (_action$, state$) =>
    whileTokenHolds(state$, () =>
      feed.socket.pipe(
        filter(({ channel }) => channel === 'balances'),
        // Without the assets every balance would be missing, and the user would seem to have nothing.
        concatMap(message =>
          state$.pipe(
            first(areAssetsKnownSelector),
            mergeMap(state => readBalancesMessage(message, state)),
          ),
        ),
        readStakesTwice(scheduler),
      ),
    )

  return [
    webSocketBalanceSubscriptionManager$,
    webSocketBalancesMessages$,
    createArrivalsEffect(futuresWallet$),
    createLimitDelayEffect(),
    createAskWithoutFeed({
      feed,
      isKnown: balancesWebSocketsHaveLoadedSelector,
      ask: BalancesActions.fetchDirect,
    }),
    createLoadingStateEpic(
      fetchTransferStatuses,
      async ({ payload: { wallet } }, { balances }) => {
        const statuses = await getTransferStatuses(wallet)
        const missed = findMissed(statuses, balances.sentTransfers)
        const records = missed.length > 0 ? await getTransfers() : []
        return { statuses, records: records.filter(({ ref_id }) => missed.includes(ref_id)) }
      },
      ({ statuses, records }, { payload: { wallet } }, { balances }) => [
        ...records.map(record =>
          transferSent({ record: { ...record, id: record.ref_id }, balanceBefore: null }),
        ),
        setTransferStatuses(
          wallet,
          readStatuses(statuses, balances.transferStatuses[wallet], balances.sentTransfers),
        ),
      ],
      {
        filter: (_action, state) => isAuthenticatedSelector(state),
        cancelStream: filterSignOutAction,
        retries: Infinity,
        retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 30_000 }),
      },
    ),
  ]
}

export const balancesEffects = createBalancesEffects({
  feed: webSocketAuthV2Service,
  futuresWallet$: new Observable(subscriber =>
    futuresBalancesService.subscribeAssetsBalances(assets => subscriber.next(assets)),
  ),
  getTransferStatuses: async walletType =>
    (await getWalletTransferStatuses({ path: { walletType } })).data.result,
  getTransfers: async () => (await getLedgersInfo({ query: { type: 'transfer' } })).data.result,
})
