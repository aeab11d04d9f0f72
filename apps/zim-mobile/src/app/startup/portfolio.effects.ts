import {
  distinctUntilChanged,
  EMPTY,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  skipWhile,
  switchMap,
  tap,
} from 'rxjs'
import {
  portfolioDetailHasBeenInitialized,
  PortfolioActions,
  portfolioSummaryHasBeenInitialized,
} from '@veltra/api/apiSlice'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { portfolioOnWebSocketEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Effect } from '@veltra/framework/effects'
import { getSession } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { accountCurrencySelector } from '@veltra/user-account/selectors'
import { whileTokenHolds } from '@veltra/web-socket/state/whileTokenHolds'

/** Only signed-in users need it. */
const loadService = () => import('@veltra/portfolio/summary/service')
type Service = Awaited<ReturnType<typeof loadService>>['portfolioService']

const isPortfolioAvailable = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  appConnectionStatusSelector(state) === 'CONNECTED' &&
  portfolioOnWebSocketEnabledSelector(state)

interface FirstRead {
  isDone: (state: RootState) => boolean
  /** Whether the read has come to an end before the session. */
  read: (service: Service) => Promise<boolean>
  signal: () => { type: string }
}

/** Reads once a session; a read that the connection interrupts is taken up again. */
const createFirstReadEffect =
  ({ isDone, read, signal }: FirstRead, load = loadService): Effect =>
  (_action$, state$) =>
    state$.pipe(
      // One user may follow another at once.
      map(state => (isPortfolioAvailable(state) && !isDone(state) ? getSession() : undefined)),
      distinctUntilChanged(),
      switchMap(session =>
        session === undefined
          ? EMPTY
          : from(load()).pipe(
              switchMap(({ portfolioService }) => read(portfolioService)),
              filter(Boolean),
              map(signal),
            ),
      ),
    )

export const getPortfolioSummary$ = createFirstReadEffect({
  isDone: portfolioSummaryHasBeenInitialized,
  read: service => service.fetchAndCachePortfolioSummary(),
  signal: PortfolioActions.signalPortfolioSummaryInitialized,
})

export const getPortfolioDetail$ = createFirstReadEffect({
  isDone: portfolioDetailHasBeenInitialized,
  read: service => service.fetchAndCachePortfolioDetail(),
  signal: PortfolioActions.signalPortfolioDetailInitialized,
})

/** Tells the service whether the exchange reckons the portfolio, and in which currency, and gives it the token. */
export const webSocketPortfolioSubscriptionManager$: Effect = (_action$, state$) => {
  const isOn$ = state$.pipe(
    map(portfolioOnWebSocketEnabledSelector),
    distinctUntilChanged(),
    skipWhile(isOn => !isOn),
  )
  const currency$ = state$.pipe(
    map(accountCurrencySelector),
    distinctUntilChanged(),
    filter(currency => currency !== undefined),
  )
  return isOn$.pipe(
    // A change of the flag must bring back neither the token nor the currency of a user who has gone.
    switchMap(isOn =>
      merge(
        whileTokenHolds(state$, token =>
          from(loadService()).pipe(
            tap(({ portfolioService, isPortfolioOnWebSocket$ }) => {
              portfolioService.setToken(token)
              isPortfolioOnWebSocket$.next(isOn)
            }),
          ),
        ),
        currency$.pipe(
          switchMap(async currency => (await loadService()).portfolioService.setCurrency(currency)),
        ),
      ),
    ),
    ignoreElements(),
  )
}
