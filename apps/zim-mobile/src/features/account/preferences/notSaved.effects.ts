import { ignoreElements, tap } from 'rxjs'
import { ofType, type Effect } from '@veltra/framework/effects'
import { preferenceNotSaved } from '@veltra/user-account/actions'
import { tellNotSaved } from './tellNotSaved'

export const tellNotSaved$: Effect = action$ =>
  action$.pipe(
    ofType(preferenceNotSaved),
    tap(({ payload }) => tellNotSaved(payload.reason)),
    ignoreElements(),
  )
