import { expect, it, vi } from 'vitest'
import '../modules'
import { INITIAL_STATE, type AppState } from '@veltra/app-shared/appState/appReducer'
import { logout, setAuthenticated } from '@veltra/authentication/auth'
import { sessionService } from '@veltra/authentication/sessionService'
import { signOut } from '@veltra/framework/signOut'
import { createAction, type Action } from '@veltra/framework/createAction'
import { createStore } from '@veltra/framework/createStore'
import { moduleManager } from '@veltra/framework/moduleManager'
import type { RootState } from '@veltra/framework/state'
import { resetOnLogout } from './resetOnLogout'

const APP_FIELDS = Object.keys(INITIAL_STATE) as (keyof AppState)[]

/**
 * What a sign-out leaves as it is: the device's own state, settings of its views, and what is the same for everybody. A
 * slice that is not named here, or a field of one that is named with fields, belongs to the user.
 */
const KEPT: { readonly [Slice in keyof RootState]?: readonly (keyof RootState[Slice])[] | 'all' } = {
  app: APP_FIELDS.filter(field => field !== 'firstTimeSignInFlow'),
  appShared: 'all',
  assets: 'all',
  assetsList: 'all',
  branch: 'all',
  homeFilters: 'all',
  notifications: 'all',
  api: ['assetPairsInfo', 'override', 'recentTrades', 'successfulCreateOrders', 'tickersHasBeenInitialized'],
  assetPairDetails: [
    'chartExpanded',
    'chartIndicators',
    'chartType',
    'ohlc1wSummary',
    'ohlc24hSummary',
    'onCharts',
    'orderBookVolumeFormat',
    'showOnlyOrdersForThisMarket',
    'showOtherBalances',
    'showOtherOrders',
    'showOtherPositions',
    'showTradeTicket',
  ],
  auth: ['checkedAuth', 'deviceApprovalLinkExpired', 'loggingIn', 'loggingOut', 'resetPassword'],
  user: ['bitcoinLightningAgreementAgreed'],
  zimAuth: [
    'hasPasscode',
    'isPasscodeOpen',
    'passcodeTries',
    'showPasscodeScreen',
    'showBiometricsRetryScreen',
    'loginError',
    'isAuthLoading',
  ],
}

/** An account lends them to the device, which shows them to visitors, too. */
const STAYING = ['appShared.quote', 'assetsList.bookmarkedSymbols']

const isKept = (slice: string, field: string) => {
  const fields = KEPT[slice as keyof RootState]
  return fields === 'all' || !!fields?.some(kept => kept === field)
}

const MARK = 'of the first user'

/** Another value of the same kind, with marks wherever it can hold one. */
const mark = (value: unknown): unknown => {
  if (typeof value === 'boolean') return !value
  if (Array.isArray(value)) return [MARK]
  if (typeof value !== 'object' || value === null) return MARK
  return { ...markFields(value), [MARK]: MARK }
}
const markFields = (record: object): object =>
  Object.fromEntries(
    Object.entries(record).map(([field, value]) => [field, field === '_persist' ? value : mark(value)]),
  )

/** Some fields of the session are absent at first. */
const fillSlices = ({ auth, ...slices }: RootState) => {
  const all = { ...slices, auth: { ...auth, csrfAuth: '', fdtId: '', sessionLastExtended: 0 } }
  return Object.fromEntries(Object.entries(all).map(([key, slice]) => [key, markFields(slice)]))
}
const fill = createAction('FILL', fillSlices)

/** The app's state tree and its stored records, without the effects. */
const start = async () => {
  const { store, persistor } = createStore({
    middleware: [],
    recordError: error => {
      throw error
    },
    modules: {
      getValuesForAllModules: key => (key === 'reducers' ? moduleManager.getValuesForAllModules(key) : []),
    },
    enhanceReducer: reducer => {
      const reset = resetOnLogout(reducer)
      return (state, action) =>
        action.type === fill.type ? (action.payload as RootState) : reset(state, action)
    },
  })
  // What lies with the session waits until it is clear whether there is one.
  sessionService.notifySessionStatus()
  await vi.waitFor(() => expect(persistor.getState().bootstrapped).toBe(true))
  return { store, persistor }
}

type Fields = Record<string, unknown>
const readRecords = () =>
  Object.entries(localStorage as Record<string, string>).map(
    ([key, text]) => [key, JSON.parse(text) as Record<string, string>] as const,
  )

const markRecords = () => {
  for (const [key, record] of readRecords()) {
    const fields = Object.entries(record).map(([field, text]) => [
      field,
      field === '_persist' ? text : JSON.stringify(mark(JSON.parse(text))),
    ])
    localStorage.setItem(key, JSON.stringify(Object.fromEntries(fields)))
  }
}

it.each<[string, readonly Action[], (readonly string[])?]>([
  ['signs out', [signOut('Valid'), logout(), setAuthenticated(false)]],
  ['loses the session', [signOut('Invalid'), setAuthenticated(false), logout()]],
  ['signs out everywhere', [setAuthenticated(false)]],
  ['is replaced by another', [setAuthenticated(true, 'second')], ['auth.authenticated', 'auth.fdtId']],
])('leaves nothing of a user who %s', async (_name, actions, ofTheNext = []) => {
  const { store: fresh, persistor: firstPersistor } = await start()
  await firstPersistor.flush()
  markRecords()
  const { store, persistor } = await start()
  store.dispatch(fill(fresh.getState()))
  actions.forEach(store.dispatch)
  await persistor.flush()

  const initial = fresh.getState() as unknown as Record<string, Fields>
  const left = Object.entries(store.getState()).flatMap(([slice, fields]: [string, Fields]) =>
    Object.keys(fields)
      .filter(field => JSON.stringify(fields[field]) !== JSON.stringify(initial[slice]?.[field]))
      .map(field => ({ slice, field })),
  )
  const names = left.map(({ slice, field }) => `${slice}.${field}`)
  expect(names).toEqual(expect.arrayContaining(STAYING))
  // Let the slice forget the field on `signOut`, or name it above if it doesn't belong to the user.
  expect(
    left.filter(({ slice, field }) => !isKept(slice, field)).map(({ slice, field }) => `${slice}.${field}`),
  ).toEqual(ofTheNext)

  const stored = readRecords().flatMap(([, record]) =>
    Object.keys(record).filter(field => record[field]?.includes(MARK)),
  )
  expect(stored.filter(name => !left.some(({ field }) => field === name))).toEqual([])
  localStorage.clear()
})
