import { filter, ignoreElements, map, take, tap } from 'rxjs'
import { ErrorActions } from '@veltra/api/apiSlice'
import { recordError } from '@veltra/app-shared/recordError'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'

// No start needs what shows errors.
const loadToasts = () => import('@veltra/orders/refusalNotice')
const loadAlerts = () => import('@veltra/market-data/errorAlerts/errorAlerts')

const showApiError = async (
  error: { message: string },
  { useToast }: ErrorActions.ApiErrorOptions,
  state: RootState,
) => {
  if (useToast) (await loadToasts()).showRefusal(error, state)
  else (await loadAlerts()).handlePrivateRequestError(error, state)
}

const apiErrorAlert$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(ErrorActions.setApiError),
    tap(({ payload: { error, options = {} } }) => {
      if (error && !options.isSilent) showApiError(error, options, state$.value).catch(recordError)
    }),
    ignoreElements(),
  )

/** Who tries something again has read why it was refused, and is told anew. */
const takeBackRefusals$: Effect = action$ =>
  action$.pipe(
    tap(({ type }) => ToastService.takeBack(type)),
    ignoreElements(),
  )

/** In browsers it can't be loaded any more when the connection is what has failed. */
const loadBeforeOrders$: Effect = (_action$, state$) =>
  state$.pipe(
    map(isAuthenticatedSelector),
    filter(Boolean),
    take(1),
    tap(() => void Promise.all([loadToasts(), loadAlerts()]).catch(recordError)),
    ignoreElements(),
  )

export const errorEffects: readonly Effect[] = [apiErrorAlert$, takeBackRefusals$, loadBeforeOrders$]
