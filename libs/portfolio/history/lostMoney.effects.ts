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
import { getCommonAssetName } from '@veltra/api/assetNames'
import { moneyLost } from '@veltra/api/lostMoney'
import type { MoneyKind } from '@veltra/api/moneyNotes'
import { numberWriterSelector } from '@veltra/app-shared/formatting/selectors'
import { earnListAllocations } from '@veltra/earn/actions'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { loadWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { showDialog } from '@veltra/platform/dialogs'
import { fetchTransferStatuses } from '../balances/actions'
import { clearAllLedgerEntries } from '../ledger/actions'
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

type Lost = ReturnType<typeof moneyLost>['payload']

/** What was sent while nothing is known of it, then what the exchange's lists show. */
const describe = ({ sent: { kind, asset, amount }, news }: Lost, state: RootState) => {
  const write = (text: string) =>
    `${numberWriterSelector(state)(Math.abs(Number(text)))} ${getCommonAssetName(asset)}`
  const records =
    news.name === 'missing' ? news.candidates.map(record => write(record.amount)).join(', ') : ''
  const texts = [`LostMoney.${kind}.${news.name}Message`, `LostMoney.${records ? 'candidates' : news.name}`]
  return [write(news.name === 'found' ? news.found.amount : amount), i18next.t(texts, { records })].join(
    '\n\n',
  )
}

const tell = async (lost: Lost, state: RootState, until: Observable<unknown>): Promise<Action[]> => {
  const goToHistory = { text: i18next.t('Portfolio.goToHistory') }
  const pressed = await showDialog({
    title: i18next.t(`LostMoney.${lost.sent.kind}.${lost.news.name}`),
    message: describe(lost, state),
    buttons: [{ text: i18next.t('Shared.close'), style: 'cancel' }, goToHistory],
    until: firstValueFrom(until, { defaultValue: undefined }),
  })
  if (pressed !== goToHistory) return []
  // The list loads with its filter.
  queueMicrotask(() => openTransactionHistory())
  return [clearAllLedgerEntries()]
}

/** Tells, wherever the user is, that money is looked for whose answer was lost, and what the exchange shows of it. */
export const createLostMoneyNotices =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) => {
    const news$ = action$.pipe(
      ofType(moneyLost),
      map(({ payload }) => payload),
    )
    const told$ = news$.pipe(
      mergeMap(lost => {
        // What was said of it no longer holds then.
        const next$ = race(news$.pipe(filter(({ id }) => id === lost.id)), sessionChange$)
        return timer(lost.news.name === 'searching' ? TIME_OF_FIRST_LOOK : 0, scheduler).pipe(
          takeUntil(next$),
          mergeMap(() => tell(lost, state$.value, next$)),
        )
      }),
    )
    const shown$ = news$.pipe(
      filter(({ news }) => news.name === 'found'),
      map(({ sent }) => [
        SHOWN_BY[sent.kind](),
        BalancesActions.fetchDirect(),
        ...reloadLedger(state$.value),
      ]),
    )
    return merge(shown$, told$).pipe(mergeMap(actions => actions))
  }
