import { beforeEach, expect, it, vi } from 'vitest'
import { createOrderSuccess, earnAllocationSuccess } from '@veltra/api/apiSlice/actions/investments'
import { setFeatureFlags, startExperiments } from '@veltra/app-shared/appShared'
import { trackingService } from '@veltra/app-shared/tracking'
import { logout, setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { createAction } from '@veltra/framework/createAction'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { moduleManager } from '@veltra/framework/moduleManager'
import {
  documentUploadComplete,
  verificationTier2Complete,
} from '@veltra/onboarding/state/verificationActions'
import { serviceLog } from '@veltra/platform/serviceLog'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import { startStore } from '@veltra/testing/startStore'
import { trackingReducer, userHasNotTradedOrStakedSelector } from './firstInvestment'
import { trackingEffects } from './trackingEffects'

const setUpFlags = vi.hoisted(() => vi.fn())
vi.mock('@veltra/app-shared/flags', async importOriginal => ({
  ...(await importOriginal<object>()),
  setupLaunchDarkly: setUpFlags,
}))

interface Person {
  userHash?: string
  profile?: object
  settings?: object
  hasLoggedIn?: boolean
  accountComplete?: boolean
  hasNotTraded: boolean | null
  hasNotStaked: boolean | null
  pushStatus: string
}

const { read } = vi.hoisted(() => ({
  read: (field: string) => (state: object) => (state as { person: Record<string, unknown> }).person[field],
}))
vi.mock('@veltra/user-account/identity', async importOriginal => ({
  ...(await importOriginal<object>()),
  userAccountRehydratedSelector: () => true,
  userHashSelector: read('userHash'),
  accountProfileLoadedSelector: () => true,
  accountProfileSelector: read('profile'),
  accountSettingsLoadedSelector: () => true,
  accountSettingsSelector: read('settings'),
  hasLoggedInSelector: read('hasLoggedIn'),
}))
vi.mock('@veltra/onboarding/state/accountSelectors', () => ({
  hasCompleteAccountCreation: read('accountComplete'),
}))
vi.mock('@veltra/orders/firstSteps/milestones', () => ({ userHasNotTradedSelector: read('hasNotTraded') }))
vi.mock('@veltra/portfolio/balances/stakeableAssets', () => ({
  userHasNotStakedSelector: read('hasNotStaked'),
}))
vi.mock('@veltra/notifications/permission/selectors', () => ({
  notificationsStatusSelector: read('pushStatus'),
  notificationsSourceSelector: () => undefined,
}))

const setPerson = createAction('PERSON', (person: Partial<Person>) => person)
const NOBODY: Person = { hasNotTraded: null, hasNotStaked: null, pushStatus: 'NOT_SET' }
const ADA = { userHash: 'ada', profile: { country: 'PT', tier: 3 }, settings: { is_vip: false } }

moduleManager.defineModule('tracking', () => ({
  reducers: {
    trackingReducer,
    person: createReducer(NOBODY, on => [on(setPerson, storePayload)]),
  },
}))
const start = () => startStore(trackingEffects).store

/** The calls that identify users, and the events with the given properties. */
const getReports = (...properties: string[]) =>
  serviceLog.flatMap(({ service, call, data }) => {
    if (service !== 'analytics' || call === 'screen') return []
    const event = data as { event?: string; userId?: string; properties?: Record<string, unknown> }
    const shown = properties.flatMap(name => event.properties?.[name] ?? [])
    return [[event.event ?? `${call} ${event.userId ?? ''}`.trim(), ...shown].join(' ')]
  })

const settle = () => new Promise(resolve => setTimeout(resolve, 5))

beforeEach(async () => {
  await trackingService.resetUser()
  serviceLog.splice(0)
  setUpFlags.mockClear()
})

it('identifies a user once profile and settings are there, and forgets who signs out', async () => {
  const store = start()
  expect(setUpFlags).toHaveBeenLastCalledWith()
  store.dispatch(setPerson({ ...ADA, profile: undefined, hasLoggedIn: true }))
  await settle()
  expect(getReports()).toEqual([])

  store.dispatch(setPerson(ADA))
  await settle()
  expect(getReports('country', 'isVip', 'defaultCurrency')).toEqual([
    'identify ada PT false USD',
    'Login Successful',
  ])
  expect(setUpFlags).toHaveBeenLastCalledWith(
    'ada',
    ADA.profile,
    expect.objectContaining({ '[unified]app': 'ZX' }),
  )
  const toldMessaging = serviceLog.filter(({ service }) => service === 'customerMessaging')
  expect(toldMessaging.slice(0, 2)).toMatchObject([
    { call: 'changeUser', data: { userId: 'ada' } },
    { call: 'setCustomUserAttribute', data: { name: 'account_country', value: 'PT' } },
  ])

  store.dispatch(setPerson({ userHash: undefined }))
  await settle()
  expect(getReports().slice(2)).toEqual(['reset'])
  expect(setUpFlags).toHaveBeenLastCalledWith()
})

it('joins what the device did before to an account that was just created on it', async () => {
  start().dispatch(setPerson({ ...ADA, accountComplete: true }))
  await settle()
  expect(getReports()).toEqual([
    'alias ada',
    'identify ada',
    'Account creation successful',
    'Login Successful',
  ])
})

it('reports the first investment only, and only of a user known to have none', async () => {
  const store = start()
  store.dispatch(earnAllocationSuccess('ETH'))
  store.dispatch(setAuthenticated(true))
  store.dispatch(setCsrfAuth('csrf'))
  store.dispatch(setPerson({ hasNotTraded: true }))
  expect(userHasNotTradedOrStakedSelector(store.getState())).toBeNull()
  store.dispatch(setPerson({ hasNotStaked: true }))
  expect(userHasNotTradedOrStakedSelector(store.getState())).toBe(true)

  store.dispatch(createOrderSuccess('limit', 'XBT/USD'))
  store.dispatch(createOrderSuccess('market', 'ETH/USD'))
  expect(userHasNotTradedOrStakedSelector(store.getState())).toBe(false)
  await settle()
  expect(getReports('investmentType', 'pair')).toEqual(['First investment created limit XBT-USD'])
})

it('reports the steps of a verification with their circumstances', async () => {
  const store = start()
  store.dispatch(verificationTier2Complete(true, true))
  store.dispatch(verificationTier2Complete(false, false))
  store.dispatch(documentUploadComplete())
  store.dispatch(setVerificationFlowOrigin('funding'))
  store.dispatch(documentUploadComplete())
  store.dispatch(logout())
  await settle()
  expect(getReports('tier', 'location')).toEqual([
    'T2 verification successful express',
    'T3 verification submitted signup flow',
    'T3 verification submitted funding flow',
    'Logout Success',
  ])
})

it('reports an experiment when the user enters it or changes sides', async () => {
  const store = start()
  const enter = (order: string, widget: string) =>
    store.dispatch(
      startExperiments({
        defaultOrderTypeExperiment: { variant: order, alias: 'a' },
        fundingWidgetExperiment: { variant: widget, alias: 'b' },
        withoutName: { variant: 'A', alias: 'c' },
      }),
    )
  enter('A', 'NOT_IN_EXPERIMENT')
  enter('A', 'NOT_IN_EXPERIMENT')
  enter('A', 'B')
  await settle()
  expect(getReports('Experiment name', 'Variant name')).toEqual([
    '$experiment_started Default order type A',
    '$experiment_started Funding widget B',
  ])
})

it('reports a changed push permission, but not one that was never given', async () => {
  const store = start()
  store.dispatch(setPerson({ pushStatus: 'BLOCKED' }))
  store.dispatch(setPerson({ pushStatus: 'NOT_SET' }))
  await settle()
  expect(getReports('pushNotificationsAccess', 'source')).toEqual([
    'identify BLOCKED',
    'Push Notification Access Changed BLOCKED account',
  ])
})

it('passes events on to the messaging service while its flag is on', async () => {
  const store = start()
  const getMessages = () =>
    serviceLog.flatMap(({ service, call, data }) =>
      service === 'customerMessaging' && call === 'logCustomEvent' ? [(data as { name: string }).name] : [],
    )
  const uploadDocuments = async () => {
    store.dispatch(documentUploadComplete())
    store.dispatch(logout())
    await settle()
  }
  store.dispatch(setFeatureFlags({ brazeTrackingEnabled: false }))
  await uploadDocuments()
  expect(getMessages()).toEqual([])
  store.dispatch(setFeatureFlags({ brazeTrackingEnabled: true }))
  await uploadDocuments()
  expect(getMessages()).toEqual(['Zim T3 verification submitted'])
})
