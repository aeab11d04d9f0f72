import i18next from 'i18next'
import { map } from 'rxjs'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { signalTickersInitialized } from '@veltra/api/apiSlice'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import type { AccountPreferences } from '@veltra/api/operations/preferences'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import {
  appStateChanged,
  connectionStatusChanged,
  quoteSelector,
  setAppLocale,
  setFeatureFlags,
  setQuote,
} from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { ofType, type Effect } from '@veltra/framework/effects'
import { changeSession } from '@veltra/framework/session'
import { setPairs } from '@veltra/market-data/assets/actions'
import {
  addAssetPairBookmark,
  initAssetPairsBookmark,
  removeAssetPairBookmark,
} from '@veltra/market-data/assetsList/actions'
import { createAssetsCollectionEffects } from '@veltra/market-data/assetsList/effects'
import {
  bookmarkedFuturesSelector,
  bookmarkedSpotMarginSelector,
} from '@veltra/market-data/assetsList/selectors'
import { loadNotificationPreferences } from '@veltra/notifications/preferences/actions'
import { refetchActivePriceAlerts, storeActivePriceAlerts } from '@veltra/notifications/priceAlerts/actions'
import type { TickerMap } from '@veltra/market-data/tickers/Ticker'
import { loadAccountPreferences, updateAccountPreferencesSuccess } from '@veltra/user-account/actions'
import { createUserAccountEffects } from '@veltra/user-account/effects'
import { setDisplayCurrency } from '@veltra/user-account/preferences/setDisplayCurrency'
import apiTexts from '@veltra/api/texts/en.json'
import { createClock, startStore } from '../../../testing'
import accountTexts from '../texts/en.json'
import { createAccountPreferencesEffects } from './effects'
import { DEFAULT_FUTURES_FAVORITES_PAIRS, initVisitorFavorites$ } from './firstFavorites.effects'
import { dropFavoriteTaps, pendingFavoriteTapsSelector } from './favoriteTaps'

const pair = (base_asset: string) =>
  ({
    name: `${base_asset}USD`,
    base_asset,
    quote_asset: 'USD',
    websockets_name: `${base_asset}/USD`,
  }) as AssetPair
const WITHOUT_FEED = { ...pair('ADA'), websockets_name: undefined }
const PAIRS = [...['XBT', 'ETH', 'SOL'].map(pair), WITHOUT_FEED]

let tickers: TickerMap = {}

const reload$: Effect = action$ =>
  action$.pipe(
    ofType(updateAccountPreferencesSuccess),
    map(() => loadAccountPreferences()),
  )

const LOCKED = new ApiError('{"errors":[{"errorClass":"General","type":"User Locked"}]}', 400)

/** A device of a user whose account lies here and answers at once, or not at all. */
const start = async (stored: AccountPreferences, { refusesWrites = false, isKnown = true } = {}) => {
  changeSession()
  const clock = createClock()
  const account = { stored, isDown: false, refusesWrites }
  const read = vi.fn(async (_keys: readonly string[]) => {
    if (account.isDown) throw new Error('offline')
    return { ...account.stored }
  })
  const write = vi.fn(async ({ payload }: { payload: AccountPreferences }) => {
    if (account.isDown) throw new Error('offline')
    if (account.refusesWrites) throw LOCKED
    Object.assign(account.stored, payload)
  })
  const client = { getAccountPreferencesTyped: read, updatePreferences: write }
  const { store, dispatched } = startStore([
    ...createUserAccountEffects(client as never, clock),
    reload$,
    ...createAssetsCollectionEffects({ getAllTickers: () => tickers }),
    ...createAccountPreferencesEffects(read as never, clock),
  ])
  store.dispatch(setFeatureFlags({ enabledLocales: 'en,fr', futuresEnabled: false }))
  store.dispatch(setPairs(PAIRS, 'currency'))
  store.dispatch(signalTickersInitialized())
  if (isKnown) store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  store.dispatch(loadAccountPreferences())
  await clock.pass()
  const star = (assetPairId: string) =>
    store.dispatch(addAssetPairBookmark({ assetPairId, eventContext: 'Panel' }))
  const spot = () => bookmarkedSpotMarginSelector(store.getState()).toSorted()
  return { account, clock, dispatched, read, write, spot, star, store }
}

const spotOf = ({ 'global.favorite_pairs': favorites }: AccountPreferences) =>
  favorites?.spot?.map(({ instrument }) => instrument)
const favoritesOf = (...instruments: string[]): AccountPreferences => ({
  'global.display_currency': 'USD',
  'global.favorite_pairs': { spot: instruments.map(instrument => ({ instrument })) },
  'global.language': 'en-us',
})

beforeAll(() =>
  i18next.init({ lng: 'en', resources: { en: { translation: { ...apiTexts, ...accountTexts } } } }),
)
const toast = vi.spyOn(ToastService, 'show')
beforeEach(() => toast.mockReset())
const getToasts = () => toast.mock.calls.map(([{ text }]) => text)
const [REFUSED, LOST] = [/^Your account is locked/, /^We couldn’t reach your account/].map(text =>
  expect.stringMatching(text),
)

it('gives a new account what the device knows, and asks only once when that is refused', async () => {
  const { account, spot } = await start({})
  expect(spotOf(account.stored)).toEqual(['BTC/USD', 'ETH/USD'])
  expect(account.stored).toMatchObject({ 'global.display_currency': 'USD', 'global.language': 'en-us' })
  expect(spot()).toEqual(['ETHUSD', 'XBTUSD'])

  const { write, clock } = await start({}, { refusesWrites: true })
  await clock.pass(60_000)
  expect(write).toHaveBeenCalledTimes(3)
})

it('adds a star to those that another device has set meanwhile', async () => {
  const { account, clock, spot, star } = await start(favoritesOf('BTC/USD'))
  expect(spot()).toEqual(['XBTUSD'])
  account.stored = favoritesOf('BTC/USD', 'SOL/USD')
  star('ADAUSD')
  expect(spot()).toEqual(['ADAUSD', 'XBTUSD'])
  await clock.pass(1000)
  expect(spotOf(account.stored)).toEqual(['BTC/USD', 'SOL/USD', 'ADA/USD'])
  expect(spot()).toEqual(['ADAUSD', 'SOLUSD', 'XBTUSD'])
})

it('skips a stored favourite that names no market, and keeps the others', async () => {
  const nameless = { spot: [{} as never, { instrument: 'SOL/USD' }] }
  const { spot } = await start({ ...favoritesOf(), 'global.favorite_pairs': nameless })
  expect(spot()).toEqual(['SOLUSD'])
})

it('orders the same favourites anew by the figures of now', async () => {
  const { clock, store } = await start(favoritesOf('BTC/USD', 'ETH/USD'))
  const order = () => bookmarkedSpotMarginSelector(store.getState())
  expect(order()).toEqual(['XBTUSD', 'ETHUSD'])
  tickers = { 'BTC/USD': { volume: 1, price: 1 }, 'ETH/USD': { volume: 2, price: 1 } }
  store.dispatch(loadAccountPreferences())
  await clock.pass()
  expect(order()).toEqual(['ETHUSD', 'XBTUSD'])

  store.dispatch(setAuthenticated(false))
  tickers = { 'BTC/USD': { volume: 3, price: 1 }, 'ETH/USD': { volume: 2, price: 1 } }
  store.dispatch(signalTickersInitialized())
  tickers = {}
  expect(order()).toEqual(['XBTUSD', 'ETHUSD'])
})

it('keeps a star that the account has not heard of when its news arrives', async () => {
  const { account, clock, spot, star, store } = await start(favoritesOf('BTC/USD'))
  star('ADAUSD')
  store.dispatch(loadAccountPreferences())
  await clock.pass()
  expect(spot()).toEqual(['ADAUSD', 'XBTUSD'])
  await clock.pass(1000)
  expect(spotOf(account.stored)).toEqual(['BTC/USD', 'ADA/USD'])
})

it('saves a star again that another device has overwritten, but not for ever', async () => {
  const { account, clock, spot, star, write } = await start(favoritesOf('BTC/USD'))
  const forget = async () => void (account.stored = favoritesOf('BTC/USD', 'SOL/USD'))
  write.mockImplementationOnce(forget)
  star('ADAUSD')
  await clock.pass(1000)
  expect(spot()).toEqual(['ADAUSD', 'SOLUSD', 'XBTUSD'])
  await clock.pass(SETTLED_AFTER_MS)
  expect(spotOf(account.stored)).toEqual(['BTC/USD', 'SOL/USD', 'ADA/USD'])

  write.mockImplementation(forget)
  star('ETHUSD')
  for (let second = 0; second < 60; second += 1) await clock.pass(1000)
  expect(write).toHaveBeenCalledTimes(6)
  expect(spot()).toEqual(['SOLUSD', 'XBTUSD'])
})

it('saves a star that was set just before the app was closed, or before it knew who is signed in', async () => {
  const { account, clock, spot, star, store } = await start(favoritesOf('BTC/USD'), { isKnown: false })
  star('ADAUSD')
  await clock.pass(5000)
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(loadAccountPreferences())
  await clock.pass()
  expect(spotOf(account.stored)).toEqual(['BTC/USD', 'ADA/USD'])
  expect(spot()).toEqual(['ADAUSD', 'XBTUSD'])
})

it('takes back a star that could not be saved, says so, and keeps the next one', async () => {
  const { account, clock, spot, star, store } = await start(favoritesOf('BTC/USD'))
  account.refusesWrites = true
  star('ADAUSD')
  await clock.pass(1000)
  expect(spot()).toEqual(['XBTUSD'])
  expect(getToasts()).toEqual([REFUSED])

  account.isDown = true
  store.dispatch(removeAssetPairBookmark('XBTUSD', 'Panel'))
  await clock.pass(1000)
  expect(spot()).toEqual(['XBTUSD'])
  expect(getToasts()).toEqual([REFUSED, LOST])

  Object.assign(account, { isDown: false, refusesWrites: false })
  star('SOLUSD')
  await clock.pass(1000)
  expect(spotOf(account.stored)).toEqual(['BTC/USD', 'SOL/USD'])
})

it.each([
  ['before it is known who may trade them', undefined, DEFAULT_FUTURES_FAVORITES_PAIRS],
  ['but not to who may not', { futuresEnabled: false }, []],
])('shows a stranger the great markets, futures too %s', (_case, flags, futures) => {
  const { store } = startStore([
    ...createAssetsCollectionEffects({ getAllTickers: () => ({}) }),
    initVisitorFavorites$,
    ...createAccountPreferencesEffects(vi.fn()),
  ])
  if (flags) store.dispatch(setFeatureFlags(flags))
  store.dispatch(setPairs(PAIRS, 'currency'))
  store.dispatch(signalTickersInitialized())
  store.dispatch(initAssetPairsBookmark())
  expect(bookmarkedSpotMarginSelector(store.getState())).toEqual(['XBTUSD', 'ETHUSD'])
  expect(bookmarkedFuturesSelector(store.getState())).toEqual(futures)
})

it('writes nothing of one user to the account of the next', async () => {
  const { clock, star, store, write } = await start(favoritesOf('BTC/USD'))
  star('ADAUSD')
  changeSession()
  // The end of a session empties the slice.
  store.dispatch(dropFavoriteTaps(pendingFavoriteTapsSelector(store.getState())))
  store.dispatch(setAuthenticated(true, 'next'))
  await clock.pass(5000)
  expect(write).not.toHaveBeenCalled()
})

it('shows the currency of the account, and another one only if the account keeps it', async () => {
  const { account, clock, store } = await start({ ...favoritesOf(), 'global.display_currency': 'EUR' })
  const quote = () => quoteSelector(store.getState())
  expect(quote()).toBe('EUR')
  store.dispatch(setDisplayCurrency('GBP'))
  await clock.pass()
  expect([quote(), account.stored['global.display_currency']]).toEqual(['GBP', 'GBP'])

  account.refusesWrites = true
  store.dispatch(setDisplayCurrency('CHF'))
  await clock.pass()
  expect(quote()).toBe('GBP')
  expect(getToasts()).toEqual([REFUSED])
})

it('says nothing of a lost answer when the change was saved all the same', async () => {
  const { account, clock, store, write } = await start(favoritesOf())
  write.mockImplementationOnce(async ({ payload }) => {
    Object.assign(account.stored, payload)
    throw new Error('Network request failed')
  })
  store.dispatch(setDisplayCurrency('GBP'))
  await clock.pass()
  expect(quoteSelector(store.getState())).toBe('GBP')
  expect(toast).not.toHaveBeenCalled()
})

it('stays with the last currency when another is chosen while one is being saved', async () => {
  const { account, clock, dispatched, store } = await start(favoritesOf())
  store.dispatch(setDisplayCurrency('EUR'))
  store.dispatch(setDisplayCurrency('GBP'))
  await clock.pass()
  expect(account.stored['global.display_currency']).toBe('GBP')
  expect(dispatched.filter(({ type }) => type === setQuote.type)).toEqual([setQuote('GBP')])
})

it('stays with the first currency and language when they are chosen again while others are being saved', async () => {
  const { account, clock, store, write } = await start(favoritesOf())
  const keep = write.getMockImplementation()!
  write.mockImplementation(async request => {
    await new Promise(resolve => clock.schedule(() => resolve(undefined), 2000))
    return keep(request)
  })
  store.dispatch(setDisplayCurrency('EUR'))
  store.dispatch(setAppLocale('fr'))
  await clock.pass(1000)
  store.dispatch(setDisplayCurrency('USD'))
  store.dispatch(setAppLocale('en'))
  for (let second = 0; second < 20; second += 1) await clock.pass(1000)
  expect(account.stored).toMatchObject({ 'global.display_currency': 'USD', 'global.language': 'en-us' })
  expect(quoteSelector(store.getState())).toBe('USD')
  expect(store.getState().appShared.language).toBe('en')
})

it('speaks the language of the account, whose region it takes over and leaves alone', async () => {
  const { account, clock, store, write } = await start({ ...favoritesOf(), 'global.language': 'fr-ca' })
  expect(store.getState().appShared).toMatchObject({ language: 'fr', region: 'ca' })
  expect(write).not.toHaveBeenCalled()
  store.dispatch(setAppLocale('en'))
  await clock.pass()
  expect(account.stored['global.language']).toBe('en-us')

  // Another tab has chosen French since.
  account.stored['global.language'] = 'fr-fr'
  store.dispatch(setAppLocale('en'))
  await clock.pass()
  expect(account.stored['global.language']).toBe('en-us')

  account.stored['global.language'] = 'ja-jp'
  store.dispatch(loadAccountPreferences())
  await clock.pass()
  expect(store.getState().appShared.language).toBe('en')
  expect(account.stored['global.language']).toBe('ja-jp')
})

it('looks at each return what another device has changed, but not without a connection', async () => {
  const { clock, dispatched, store } = await start(favoritesOf('BTC/USD'))
  const loads = [loadAccountPreferences(), loadNotificationPreferences(), refetchActivePriceAlerts()]
  const getLoads = () => dispatched.splice(0).filter(({ type }) => loads.some(load => load.type === type))
  store.dispatch(storeActivePriceAlerts([]))
  store.dispatch(connectionStatusChanged('OFFLINE'))
  getLoads()
  store.dispatch(appStateChanged('active'))
  await clock.pass(SETTLED_AFTER_MS)
  expect(getLoads()).toEqual([])
  store.dispatch(connectionStatusChanged('CONNECTED'))
  await clock.pass(SETTLED_AFTER_MS)
  expect(getLoads()).toEqual([...loads, ...loads])
})
