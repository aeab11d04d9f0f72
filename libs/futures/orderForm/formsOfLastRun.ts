import { filter, first, map } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { resetAllFuturesOrderForms } from './actions'

/**
 * Drops the forms of the last run, unless the user keeps them. It belongs to the start, which draws nothing before the
 * storage is read: any later, it would empty a form in use.
 */
export const dropFuturesFormsOfLastRun$: Effect = (_action$, state$) =>
  state$.pipe(
    first(
      ({ spotCreateOrder, futuresCreateOrder }) =>
        !!spotCreateOrder._persist?.rehydrated && !!futuresCreateOrder._persist?.rehydrated,
      undefined,
    ),
    filter(state => state?.spotCreateOrder.persistOrderFormDetails === false),
    map(() => resetAllFuturesOrderForms()),
  )
