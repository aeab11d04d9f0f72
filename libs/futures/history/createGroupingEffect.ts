import { combineLatest, distinctUntilChanged, map, skipWhile } from 'rxjs'
import { today$ } from '@veltra/app-shared/formatting/today'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { groupHistoryItems, type HistoryGroupName } from './groupHistoryItems'

/** Keeps the items of a history in the store by period, too, as they come and as the days pass. */
export const createGroupingEffect =
  <Item, Group>(
    select: (state: RootState) => readonly Item[] | null,
    getTime: (item: Item) => number,
    createGroup: (items: Item[], name: HistoryGroupName) => Group,
    store: (groups: Group[]) => Action,
  ): Effect =>
  (_action$, state$) =>
    combineLatest([
      state$.pipe(
        skipWhile(state => !isAuthenticatedSelector(state)),
        map(select),
        distinctUntilChanged(),
      ),
      today$,
    ]).pipe(
      map(([items, today]) =>
        store(groupHistoryItems(items ?? [], item => new Date(getTime(item)), createGroup, today)),
      ),
    )
