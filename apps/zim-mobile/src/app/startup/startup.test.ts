import { Subject, VirtualTimeScheduler } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { ApiReducer } from '@veltra/api/apiSlice'
import { setApiOverrideEnabled, storeApiOverrideEnabled } from '@veltra/api/apiSlice/actions/override'
import { appSharedReducer, setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { createStore } from '@veltra/framework/createStore'
import {
  addLoadingAction,
  loadingReducer,
  markLoadingFailed,
  removeLoadingAction,
} from '@veltra/framework/loading'
import { createModuleManager } from '@veltra/framework/moduleManager'
import type { Effect, StateStream } from '@veltra/framework/effects'
import {
  assetsReducer,
  loadGeorestrictedPairs,
  loadPairs,
  setAssets,
  setGeorestrictedPairNames,
  setPairs,
} from '@veltra/market-data/assets'
import {
  isAuthLoadingSelector,
  loadRequiredAppStartData,
  loadUserSession,
  setIsAuthLoading,
  setShowPasscodeScreen,
  zimAuthReducer,
} from '@veltra/authentication/zimAuth'
import { updateFirstTimeSignInFlow } from '@veltra/app-shared/appState/actions'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { loadAllWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { loadContentCards } from '@veltra/notifications/contentCards/actions'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { onNewTier$, onRemediationFlowsUpdated$ } from './account.effects'
import { initialiseApp } from './actions'
import { userAccountReducer } from '@veltra/user-account/account'
import { createFeedTroubleEffect, createSystemStatusEffect } from './frontendFeed.effects'
import { assetLoadErrorAlert$, createStartWatch, onViewablePairsEmpty$ } from './marketsMissing.effects'
import { webSocketPortfolioSubscriptionManager$ } from './portfolio.effects'
import { createStartDataRetry, onLoadRequiredAppStartData$ } from './startData.effects'
import { onStartSettled$ } from './startup.effects'

const portfolioService = vi.hoisted(() => ({ setToken: vi.fn(), setCurrency: vi.fn() }))
vi.mock('@veltra/portfolio/summary/service', () => ({
  portfolioService,
  isPortfolioOnWebSocket$: { next: () => undefined },
}))

const showDialog = vi.hoisted(() => vi.fn())
vi.mock('@veltra/platform/dialogs', () => ({ showDialog }))

const start = (effects: readonly Effect[] = []) => {
  const dispatched: string[] = []
  const modules = createModuleManager()
  modules.defineModule('start', () => ({
    reducers: {
      api: ApiReducer,
      appShared: appSharedReducer,
      assets: assetsReducer,
      loading: loadingReducer,
      userAccount: userAccountReducer,
      zimAuth: zimAuthReducer,
    },
    effects: [onViewablePairsEmpty$, assetLoadErrorAlert$, onStartSettled$, ...effects],
  }))
  const { store } = createStore({
    modules,
    middleware: [() => next => action => (dispatched.push((action as Action).type), next(action))],
    enhanceReducer: reducer => reducer,
    recordError: error => {
      throw error
    },
  })
  const receivePairs = (names: string[]) => {
    store.dispatch(setAssets([], 'currency'))
    const pairs = names.map(name => ({ name, base_asset: name.slice(0, 3), quote_asset: name.slice(3) }))
    store.dispatch(setPairs(pairs as never, 'currency' as never))
    store.dispatch(setGeorestrictedPairNames(names))
  }
  return { store, dispatched, receivePairs }
}

describe('a start without markets', () => {
  let press: () => void
  beforeEach(() => {
    showDialog.mockImplementation(
      ({ buttons }) => new Promise(resolve => (press = () => resolve(buttons[0]))),
    )
  })
  afterEach(() => vi.clearAllMocks())

  it('asks once, when the last load has ended, and loads the markets again on retry', async () => {
    const { store, dispatched } = start()
    store.dispatch(addLoadingAction(loadPairs.type))
    store.dispatch(addLoadingAction(loadGeorestrictedPairs.type))
    store.dispatch(removeLoadingAction(loadPairs.type))
    expect(showDialog).not.toHaveBeenCalled()
    store.dispatch(removeLoadingAction(loadGeorestrictedPairs.type))
    store.dispatch(removeLoadingAction(loadPairs.type))
    expect(showDialog).toHaveBeenCalledOnce()

    press()
    await vi.waitFor(() => expect(dispatched).toContain(initialiseApp.type))
    expect(dispatched).toContain(loadPairs.type)
  })

  it('goes back to the exchange of the build when another one that testers have named gives none', async () => {
    const { store, dispatched } = start()
    store.dispatch(storeApiOverrideEnabled(true))
    store.dispatch(removeLoadingAction(loadPairs.type))
    press()
    await vi.waitFor(() => expect(dispatched).toContain(setApiOverrideEnabled.type))
    // The app starts anew by then, and until it does has forgotten its markets.
    store.dispatch(removeLoadingAction(loadPairs.type))
    expect(showDialog).toHaveBeenCalledOnce()
    expect(dispatched).not.toContain(initialiseApp.type)
  })

  it.each<[string, (app: ReturnType<typeof start>) => void, number[]]>([
    ['soon after one has failed', ({ store }) => store.dispatch(markLoadingFailed(loadPairs.type)), [3000]],
    ['when nothing answers', () => {}, [15_000]],
    ['not once there are markets', ({ receivePairs }) => receivePairs(['XBTUSD']), []],
  ])('tells of loads that go on without an end %s', (_title, happen, toldAt) => {
    const scheduler = new VirtualTimeScheduler()
    const alerts: number[] = []
    showDialog.mockImplementation(async () => void alerts.push(scheduler.now()))
    const app = start([createStartWatch(scheduler)])
    app.store.dispatch(initialiseApp())
    happen(app)
    scheduler.flush()
    expect(alerts).toEqual(toldAt)
  })

  it('stays quiet while there are markets to show', () => {
    const { store, receivePairs } = start()
    receivePairs(['XBTUSD'])
    store.dispatch(removeLoadingAction(loadPairs.type))
    expect(showDialog).not.toHaveBeenCalled()
  })
})

describe('the loading state of the start', () => {
  it.each(['markets first', 'session first'])('ends when both are known: %s', order => {
    const { store, receivePairs } = start()
    const steps = [
      () => receivePairs(['XBTUSD']),
      () => store.dispatch(removeLoadingAction(loadUserSession.type)),
    ]
    store.dispatch(addLoadingAction(loadUserSession.type))
    const [first, second] = order === 'markets first' ? steps : steps.toReversed()
    first?.()
    expect(isAuthLoadingSelector(store.getState())).toBe(true)
    second?.()
    expect(isAuthLoadingSelector(store.getState())).toBe(false)
  })

  it('waits for who has a passcode, so that they get to the screen of their link', () => {
    const { store, receivePairs } = start()
    store.dispatch(setShowPasscodeScreen(true))
    receivePairs(['XBTUSD'])
    expect(isAuthLoadingSelector(store.getState())).toBe(true)
    store.dispatch(setShowPasscodeScreen(false))
    expect(isAuthLoadingSelector(store.getState())).toBe(false)
  })

  it('ends after a moment for who has the markets of an earlier start, though no new ones come', () => {
    vi.useFakeTimers()
    const { store } = start()
    const pair = { name: 'XBTUSD', base_asset: 'XBT', quote_asset: 'USD' }
    store.dispatch(setPairs([pair] as never, 'currency' as never))
    store.dispatch(setGeorestrictedPairNames([pair.name]))
    store.dispatch(initialiseApp())
    expect(isAuthLoadingSelector(store.getState())).toBe(true)
    vi.advanceTimersByTime(5000)
    expect(isAuthLoadingSelector(store.getState())).toBe(false)
    vi.useRealTimers()
  })

  it('ends again after a retry that brings nothing new', () => {
    const { store, receivePairs } = start()
    receivePairs(['XBTUSD'])
    store.dispatch(setIsAuthLoading(true))
    expect(isAuthLoadingSelector(store.getState())).toBe(false)
  })
})

it('loads the messages of the exchange also when the user’s flags come late', () => {
  const { store, dispatched } = start([onLoadRequiredAppStartData$])
  store.dispatch(loadRequiredAppStartData())
  expect(dispatched).not.toContain(loadContentCards.type)
  store.dispatch(setFeatureFlags({ notificationCenterEnabled: true }))
  store.dispatch(setFeatureFlags({ notificationCenterEnabled: true }))
  expect(dispatched.filter(type => type === loadContentCards.type)).toHaveLength(1)
})

it('asks again whether a user has moved money or traded until it is known, as their next step depends on it', async () => {
  const stateWith = (loading: object, hasEntries: boolean | null = null) => ({
    ledger: { hasEntries, typeFilter: 'deposit', assetsFilter: ['XBT'] },
    tradesHistory: { tradesHistory: [] },
    loading: { [fetchLedgerEntries.type]: loading },
  })
  const clock = createClock()
  const { answers, setState } = runEffect(createStartDataRetry(clock), stateWith({ running: 1 }))
  for (const count of [1, 2]) {
    setState(stateWith({ running: 1, hasFailed: true }))
    setState(stateWith({ running: 0, hasFailed: true }))
    await clock.pass(10_000)
    expect(answers).toHaveLength(count)
  }
  setState(stateWith({ running: 0, hasFailed: true }, false))
  await clock.pass(10_000)
  const filters = { type: 'deposit', asset: ['XBT'] }
  expect(answers).toEqual(Array(2).fill(fetchLedgerEntries({ isPullToRefresh: false, params: filters })))
})

describe('the frontend feed', () => {
  const setUp = () => {
    const feed = { socket: new Subject<unknown>(), error$: new Subject<unknown>() }
    const scheduler = new VirtualTimeScheduler()
    const output: Action[] = []
    for (const effect of [createSystemStatusEffect(feed), createFeedTroubleEffect(feed, scheduler)]) {
      effect(new Subject<Action>(), {} as StateStream).subscribe(action => output.push(action))
    }
    return { ...feed, scheduler, output }
  }

  it('tells the first status that a message holds, and survives frames that hold none', () => {
    const { socket, output } = setUp()
    const frames = [
      null,
      7,
      { channel: 'status' },
      { channel: 'status', data: [null, {}, { system: 'maintenance' }] },
    ]
    frames.forEach(frame => socket.next(frame))
    expect(output).toMatchObject([{ payload: { status: 'maintenance' } }])
  })

  it('tells of trouble only when no message follows in time, and of its end', () => {
    const { socket, error$, scheduler, output } = setUp()
    error$.next(new Error('lost'))
    socket.next({})
    scheduler.flush()
    expect(output).toEqual([])
    error$.next('?')
    scheduler.flush()
    socket.next({})
    expect(output).toMatchObject([{ error: 'Unknown websocket error' }, { error: null }])
  })
})

it('comes back to an urgent verification once, though the prompts may pass over it', () => {
  const stateWith = (firstTimeSignInFlow: string, ...ids: string[]) => ({
    app: { firstTimeSignInFlow },
    onboarding: {
      kycFlow: {
        flowsLoaded: true,
        flows: ids.map(id => ({ id, name: id, type: 'remediation', blocking: true })),
        dismissedFlowIds: ids,
      },
    },
  })
  const { answers, setState } = runEffect(onRemediationFlowsUpdated$, stateWith('end'))
  setState(stateWith('end', 'a'))
  expect(answers).toEqual([updateFirstTimeSignInFlow('kycQuestionnaire')])
  setState(stateWith('pushNotifications', 'a'))
  setState(stateWith('end', 'a'))
  expect(answers).toHaveLength(1)
  setState(stateWith('end', 'b'))
  expect(answers).toHaveLength(2)
})

it('asks for the ways to deposit and withdraw again once the user is verified further', () => {
  const stateWith = (tier_bucket?: string) => ({ userAccount: { accountProfile: { tier_bucket } } })
  const { answers, setState } = runEffect(onNewTier$, stateWith())
  for (const tier of ['intermediate', undefined, 'none']) setState(stateWith(tier))
  expect(answers).toEqual([])
  setState(stateWith('express'))
  expect(answers).toEqual([loadAllDepositMethods(true), loadAllWithdrawalMethods(true)])
})

it('opens the figures of the portfolio with nothing of a user who has gone, though the flag comes late', async () => {
  const stateWith = (isOn: boolean, authToken?: string, currency?: string) => ({
    appShared: { quote: 'USD', featureFlags: { portfolioOnWebSocketEnabled: isOn } },
    userAccount: { accountPreferences: currency && { 'global.display_currency': currency } },
    webSocket: { authToken, authTokenExpires: Infinity },
  })
  const { setState } = runEffect(webSocketPortfolioSubscriptionManager$, stateWith(true))
  const signIn = async (token: string, currency: string) => {
    setState(stateWith(true, token))
    await vi.waitFor(() => expect(portfolioService.setToken).toHaveBeenLastCalledWith(token))
    setState(stateWith(true, token, currency))
    await vi.waitFor(() => expect(portfolioService.setCurrency).toHaveBeenLastCalledWith(currency))
  }
  await signIn('first', 'EUR')
  for (const isOn of [true, false, true]) setState(stateWith(isOn))
  await signIn('second', 'USD')
  expect(portfolioService.setToken).toHaveBeenCalledTimes(2)
  expect(portfolioService.setCurrency).toHaveBeenCalledTimes(2)
})
