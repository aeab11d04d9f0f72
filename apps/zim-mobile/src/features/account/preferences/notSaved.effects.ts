import { ignoreElements, tap } from 'rxjs'
import { createAction } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { tellNotSaved } from './tellNotSaved'

/** For the actions that follow a failed write. */
export const preferenceNotSaved = createAction('ACCOUNT_PREFERENCES/NOT_SAVED')

export const tellNotSaved$: Effect = action$ =>
  action$.pipe(
    ofType(preferenceNotSaved),
    tap(() => tellNotSaved()),
    ignoreElements(),
  )
