import { ignoreElements, tap } from 'rxjs'
import { ErrorActions } from '@veltra/api/apiSlice'
import { recordError } from '@veltra/app-shared/recordError'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'

/** Loads what shows errors when there is one to show, since no start needs it. */
const showApiError = async (
  error: { message: string },
  { useToast }: ErrorActions.ApiErrorOptions,
  state: RootState,
) => {
  const { getMessageToShow } = await import('./explainError')
  const message = getMessageToShow(error)
  if (!message) return
  if (useToast) (await import('./errorToasts')).showApiErrorToast(message, state)
  else (await import('./errorAlerts')).showApiErrorAlertMessage(message, state)
}

const apiErrorAlert$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(ErrorActions.setApiError),
    tap(({ payload: { error, options = {} } }) => {
      if (error) showApiError(error, options, state$.value).catch(recordError)
    }),
    ignoreElements(),
  )

export const errorEffects: readonly Effect[] = [apiErrorAlert$]
