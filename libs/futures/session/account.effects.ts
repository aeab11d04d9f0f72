import {
  concatMap,
  defer,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  takeUntil,
  tap,
  type SchedulerLike,
} from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import { getFuturesAccountInfo } from '@veltra/api/operations/futures'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { futuresEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { isFuturesEligibleSelector, userCountrySelector } from '@veltra/user-account/identity'
import type { FuturesApiService } from '../api/FuturesApiService'
import { futuresBalancesService } from '../balances/service'
import { futuresPositionService } from '../positions/service'
import { hasFuturesAccountSelector, hasFuturesSignInErrorSelector } from '../slice/access'
import * as actions from '../slice/actions'
import { checkFuturesSessionActive } from './checkFuturesSessionActive'

export const SESSION_ERROR = 'Futures session error'

const retryDelay = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 30_000 })
const BRITISH: readonly string[] = ['GB', 'GBR']

const storeError = (error?: unknown) =>
  actions.setFuturesError('futuresSignIn', error ? getApiErrorCode(error).value : null)

const mayEnter = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  (futuresEnabledSelector(state) || !featureFlagsHaveLoadedSelector(state)) &&
  isFuturesEligibleSelector(state) &&
  appConnectionStatusSelector(state) === 'CONNECTED'

const nameFailure = (message: string) => (cause: unknown) => {
  throw new Error(message, { cause })
}

type AccountClient = Pick<
  FuturesApiService,
  | 'enter'
  | 'signOut'
  | 'acceptTermsAndConditions'
  | 'activateVeltraTransfers'
  | 'setInvestorType'
  | 'restoreSession'
  | 'getIsSignedIn'
>

/** The user signs in to the exchange alone: these effects enter the futures venue behind it. */
export const createFuturesAccountEffects = (
  client: AccountClient,
  lookUpAccount = getFuturesAccountInfo,
  scheduler?: SchedulerLike,
) => {
  const untilSignedIn = { retries: Infinity, retryDelay, scheduler, cancelStream: filterSignOutAction }

  const leave = () => client.signOut().catch(() => undefined)

  const lookUpAccount$ = createLoadingStateEpic(
    actions.getFuturesAccount,
    () => lookUpAccount(),
    ({ data }, _action, state) => {
      const hasAccount = data.result?.has_account ?? false
      const hasLostAccount = !hasAccount && hasFuturesAccountSelector(state)
      return [
        hasLostAccount ? actions.signOutOfFutures() : storeError(),
        actions.setHasFuturesAccount(hasAccount),
      ]
    },
    {
      ...untilSignedIn,
      filter: (_action, state) => isAuthenticatedSelector(state),
      onBeforeAsyncAction: (_action, state) =>
        hasFuturesSignInErrorSelector(state) ? storeError() : undefined,
      onEachError: storeError,
    },
  )

  const onFuturesSignIn$: Effect = (_action$, state$) =>
    state$.pipe(
      map(mayEnter),
      distinctUntilChanged(),
      filter(Boolean),
      concatMap(() => defer(() => checkFuturesSessionActive(client)).pipe(takeUntil(sessionChange$))),
      map(isActive => (isActive ? actions.setFuturesSignedIn(true) : actions.getFuturesAccount())),
    )

  const signIn$ = createLoadingStateEpic(
    [actions.setHasFuturesAccount.type, actions.getFuturesSession.type],
    () => client.enter(),
    hasEntered =>
      hasEntered
        ? [storeError(), actions.setFuturesSignedIn(true)]
        : actions.setFuturesError('futuresSignIn', SESSION_ERROR),
    {
      ...untilSignedIn,
      filter: ({ type, payload }, state) => {
        const hasAccount =
          type === actions.setHasFuturesAccount.type
            ? (payload as { hasAccount: boolean }).hasAccount
            : hasFuturesAccountSelector(state)
        return isAuthenticatedSelector(state) && !!hasAccount
      },
      onEachError: storeError,
    },
  )

  const acceptTerms$ = createLoadingStateEpic(
    actions.acceptFuturesTermsAndConditions,
    async (_action, state) => {
      if (!(await client.enter())) return false
      await client.acceptTermsAndConditions().catch(nameFailure('Accept Futures Terms & Conditions failed'))
      await client.activateVeltraTransfers().catch(nameFailure('Activate Veltra Transfers failed'))
      if (BRITISH.includes(userCountrySelector(state))) {
        const failure = nameFailure('Setting Investor Type for Futures failed')
        await client.setInvestorType('PROFESSIONAL').catch(failure)
      }
      return true
    },
    hasEntered => (hasEntered ? actions.setFuturesSignedIn(true) : void leave()),
    { whileRunning: 'ignore', cancelStream: filterSignOutAction, onCatchError: () => void leave() },
  )

  const resetSession$ = createLoadingStateEpic(
    actions.futuresResetSession,
    leave,
    () => actions.getFuturesAccount(),
    { whileRunning: 'ignore' },
  )

  return { lookUpAccount$, onFuturesSignIn$, signIn$, acceptTerms$, resetSession$ }
}

/** Wallet and positions are followed from the start, and forgotten with their user. */
export const keepFuturesAccount$: Effect = action$ =>
  merge(
    futuresBalancesService.balancesSocket,
    futuresPositionService.positionsSubject$,
    merge(sessionChange$, action$.pipe(ofType(actions.signOutOfFutures))).pipe(
      tap(() => {
        futuresBalancesService.clear()
        futuresPositionService.clear()
      }),
    ),
  ).pipe(ignoreElements())
