import i18next from 'i18next'
import {
  asyncScheduler,
  filter,
  firstValueFrom,
  map,
  merge,
  mergeMap,
  race,
  takeUntil,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { BalancesActions } from '@veltra/api/apiSlice'
import { moneyLost, moneySearchEnded } from '@veltra/api/lostMoney'
import type { MoneyKind } from '@veltra/api/moneyNotes'
import { earnListAllocations } from '@veltra/earn/actions'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import { loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { loadWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { showDialog } from '@veltra/platform/dialogs'
import { fetchTransferStatuses } from '../balances/actions'
import { setLedgerAssetsFilter } from '../ledger/actions'
import { reloadLedger } from '../ledger/reloadLedger'
import { openTransactionHistory } from './openTransactionHistory'

/** What shows it on any page, also on one that was loaded anew since. */
const SHOWN_BY: Readonly<Record<MoneyKind, () => Action>> = {
  withdrawal: loadWithdrawalStatuses,
  deposit: loadDepositStatuses,
  transfer: () => fetchTransferStatuses('futures'),
  stake: earnListAllocations,
  unstake: earnListAllocations,
}

/** Where the first look finds it, nobody needs to hear that it was missed. */
const TIME_OF_FIRST_LOOK = 500

const tell = async (kind: MoneyKind, end: string, until: Observable<unknown>): Promise<Action[]> => {
  const goToHistory = { text: i18next.t('Portfolio.goToHistory') }
  const pressed = await showDialog({
    title: i18next.t(`LostMoney.${kind}.${end}`),
    message: i18next.t([`LostMoney.${kind}.${end}Message`, `LostMoney.${end}`]),
    buttons: [{ text: i18next.t('Shared.close'), style: 'cancel' }, goToHistory],
    until: firstValueFrom(until, { defaultValue: undefined }),
  })
  if (pressed !== goToHistory) return []
  // The list loads with its filter.
  queueMicrotask(() => openTransactionHistory())
  return [setLedgerAssetsFilter([])]
}

/** Tells, wherever the user is, that money is looked for whose answer was lost, and what has become of it. */
export const createLostMoneyNotices =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) => {
    const end$ = action$.pipe(ofType(moneySearchEnded))
    /** What was said of it no longer holds then. */
    const nextWordOn = (id: number) =>
      race(end$.pipe(filter(({ payload }) => payload.id === id)), sessionChange$)
    const searching$ = action$.pipe(
      ofType(moneyLost),
      mergeMap(({ payload: { id, kind } }) => {
        const isKnown$ = nextWordOn(id)
        return timer(TIME_OF_FIRST_LOOK, scheduler).pipe(
          takeUntil(isKnown$),
          mergeMap(() => tell(kind, 'searching', isKnown$)),
        )
      }),
    )
    const ended$ = end$.pipe(
      mergeMap(({ payload: { id, kind, end } }) => tell(kind, end.name, nextWordOn(id))),
    )
    const shown$ = end$.pipe(
      filter(({ payload: { end } }) => end.name === 'found'),
      map(({ payload: { kind } }) => [
        SHOWN_BY[kind](),
        BalancesActions.fetchDirect(),
        ...reloadLedger(state$.value),
      ]),
    )
    return merge(shown$, searching$, ended$).pipe(mergeMap(actions => actions))
  }
