import i18next from 'i18next'
import { filter, firstValueFrom, merge, mergeMap, race, type Observable } from 'rxjs'
import { moneyLost, moneySearchEnded, type MoneyKind } from '@veltra/api/lostMoney'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { sessionChange$ } from '@veltra/framework/session'
import { showDialog } from '@veltra/platform/dialogs'
import { setLedgerAssetsFilter } from '../ledger/actions'
import { openTransactionHistory } from './openTransactionHistory'

/** Tells, wherever the user is, that money is looked for whose answer was lost, and what has become of it. */
export const tellLostMoney$: Effect = action$ => {
  const end$ = action$.pipe(ofType(moneySearchEnded))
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
  return merge(
    action$.pipe(
      ofType(moneyLost),
      mergeMap(({ payload: { id, kind } }) => {
        const isKnown$ = end$.pipe(filter(({ payload }) => payload.id === id))
        return tell(kind, 'searching', race(isKnown$, sessionChange$))
      }),
    ),
    end$.pipe(mergeMap(({ payload: { kind, end } }) => tell(kind, end.name, sessionChange$))),
  ).pipe(mergeMap(actions => actions))
}
