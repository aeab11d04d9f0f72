import { format } from 'date-fns/format'
import { withTimeout } from 'es-toolkit/promise'
import { filter, map, mergeMap } from 'rxjs'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import { convertToCorporate, readSettings } from '@veltra/api/operations/account'
import { getDocuments } from '@veltra/api/operations/documents'
import { whenSettled } from '@veltra/api/whenSettled'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type ActionSource, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import { loadAccountProfile, loadAccountSettings, setAccountSettings } from '@veltra/user-account/actions'
import { accountNeedsIdVerifySelector } from '../state/documentSelectors'
import * as actions from '../state/verificationActions'

const OF_THE_USER = {
  filter: (_action: Action, state: RootState) => isAuthenticatedSelector(state),
  cancelStream: filterSignOutAction,
}

/** Verify buttons wait for the documents, so nobody gives up. */
const createDocumentsEffect = (load = getDocuments) =>
  createLoadingStateEpic(
    [actions.getDocuments, actions.loadDocuments],
    (_action, _state, signal) => load({ options: { signal } }),
    ({ data }) => actions.setDocuments(data.result),
    {
      ...OF_THE_USER,
      timeout: 20_000,
      retries: Infinity,
      retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 5000, maxDelay: 60_000 }),
    },
  )

export const reloadOnNeedsIdVerify$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setAccountSettings),
    filter(() => accountNeedsIdVerifySelector(state$.value)),
    map(() => actions.getDocuments()),
  )

const loadReview = () => [loadAccountSettings(), loadAccountProfile(), actions.getDocuments()]

/** From now on the exchange reviews them. */
const documentUploadComplete$: Effect = action$ =>
  action$.pipe(
    ofType(actions.documentUploadComplete),
    mergeMap(() => [
      actions.setAccountVerificationPendingDate(format(new Date(), "yyyy-MM-dd'T'HH:mm:ss.SSSxxx")),
      actions.setAccountVerificationPending(true),
      ...loadReview(),
      actions.checkTier3VerificationStatus(),
    ]),
  )

/** What the exchange tells of the account may know of the last answers, or the last document, only after a while. */
const loadSettledReview$: Effect = action$ =>
  action$.pipe(
    ofType<ActionSource>(actions.verificationTier2Submitted, actions.documentUploadComplete),
    whenSettled(),
    mergeMap(loadReview),
  )

const PATIENCE_MS = 20_000

/**
 * When the answer gets lost, the account itself tells whether it is that of a business now. So it does when the exchange
 * refuses a second try, as the first one has arrived.
 */
const convert = async (signal: AbortSignal) => {
  const options = { signal }
  try {
    await withTimeout(() => convertToCorporate({ options }), PATIENCE_MS)
  } catch (error) {
    const { data } = await readSettings({ options })
    if (!data.result.kyc_flags?.is_corporate) throw error
  }
}

const convertAccountToCorporate$ = createLoadingStateEpic(
  actions.convertAccountToCorporate,
  (_action, _state, signal) => convert(signal),
  () => [actions.setConvertAccountToCorporateSuccess(true), loadAccountSettings()],
  {
    ...OF_THE_USER,
    whileRunning: 'ignore',
    timeout: 2 * PATIENCE_MS,
    onBeforeAsyncAction: () => actions.setConvertAccountToCorporateLoading(true),
    onCatchError: error => actions.setConvertAccountToCorporateError(parseApiError(error)),
    onAfterAsyncAction: () => actions.setConvertAccountToCorporateLoading(false),
  },
)

/** What the account is shows in its settings only after a while. */
const loadSettingsOfBusiness$: Effect = action$ =>
  action$.pipe(
    ofType(actions.setConvertAccountToCorporateSuccess),
    filter(({ payload }) => payload.success),
    whenSettled(),
    map(() => loadAccountSettings()),
  )

export const documentEffects: readonly Effect[] = [
  createDocumentsEffect(),
  reloadOnNeedsIdVerify$,
  documentUploadComplete$,
  loadSettledReview$,
  convertAccountToCorporate$,
  loadSettingsOfBusiness$,
]
