import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions, OpenOrdersActions } from '@veltra/api/apiSlice'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { NO_ANSWER, setLoginError } from '@veltra/authentication/zimAuth'
import { ToastService } from '@veltra/common-components/toast'
import type { Action } from '@veltra/framework/createAction'
import { setDepositMethods, setDepositStatuses } from '@veltra/funding/deposits/actions'
import { getCurrentRoute, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { convertKYCFlow } from '@veltra/onboarding/kyc/convertKYCFlow'
import { setAccountCreatedDate } from '@veltra/onboarding/state/accountActions'
import { setKycFlows } from '@veltra/onboarding/state/kycFlowActions'
import { createTier3Effect } from '@veltra/onboarding/state/verification.effects'
import * as verification from '@veltra/onboarding/state/verificationActions'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { setTradesHistory } from '@veltra/orders/trades/actions'
import { storeLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { createClock, renderScreen, startStore } from '../../testing'
import { FTUEPanel } from './screens/FTUEPanel'
import { ftueEffects } from './state/firstSteps.effects'

const ask = (...titles: string[]) =>
  setKycFlows(
    titles.map(title =>
      convertKYCFlow({ id: title, name: title, title, type: 'remediation', status: 'new' }),
    ),
  )
const handedIn = (status?: string) =>
  verification.setDocuments({
    documents_uploaded: status ? [{ id: 'a', status, type_key: 1, type_code: 'Identity' }] : [],
    documents_required: { 3: [{ key: 1, code: 'Identity', sub_types: [] }] },
  } as object as DocumentsRecord)

/** A verified user, of whom everything is known: they have neither money nor trades. */
const signedIn = (profile: AccountProfile = {}, document?: string) => [
  setCsrfAuth('token'),
  setAuthenticated(true, 'a'),
  setAccountSettings({} as AccountSettings),
  setAccountProfile({ tier: 3, tier_verifiable: true, tier_bucket: 'intermediate', ...profile }),
  setDepositMethods({ USD: [{ name: 'Bank' }] } as never),
  ask(),
  handedIn(document),
  storeLedgerEntries({ entries: {} }),
  OpenOrdersActions.storeOpenOrders({}),
  setTradesHistory([]),
  BalancesActions.store({}, {}),
]
/** Has just arrived: the ledger doesn't show it yet. */
const MONEY = BalancesActions.store({ USD: { asset: 'USD', balance: '5', has_history: true } }, {})
const EXPRESS = { tier: 2, tier_bucket: 'express', first_name: 'Olga' } as const
const LESS = { tier: 2, tier_bucket: 'incomplete', first_name: 'Olga' } as const

it.each<[text: string, route: string, actions: Action[]]>([
  ['Create an account or sign in', Routes.OnboardingSignUp, []],
  ['Activate your account', Routes.OnboardingSignUp, [setAccountCreatedDate(new Date().toISOString())]],
  [
    'Verify your identity',
    Routes.Onboarding,
    signedIn({ tier: 0, tier_bucket: 'none', tier_verifiable: false }),
  ],
  ['Verify your identity', Routes.Onboarding, signedIn(LESS)],
  ['Add funds to your account', Routes.AccountVerifyingPanel, signedIn(LESS, 'REVIEW')],
  ['Add funds to your account', Routes.AccountVerifyingPanel, signedIn(LESS, 'FAILED')],
  ['Add funds to your account', Routes.Funding, signedIn()],
  [
    'Add funds to your account',
    Routes.Onboarding,
    [
      ...signedIn({ ...LESS, tier_bucket: 'none' }),
      MONEY,
      verification.setIsExpressVerificationPending(true),
    ],
  ],
  // Who was verified quickly can trade, however their documents stand.
  ['Make your first trade', Routes.AssetPairDetails, [...signedIn(EXPRESS, 'REVIEW'), MONEY]],
  ['Upload your documents again', Routes.Onboarding, [...signedIn(), ask('spain_vasp_reupload_docs')]],
  [
    'Upload your documents again',
    Routes.AccountVerifyingPanel,
    [...signedIn({}, 'VERIFIED'), ask('qul_remediation', 'spain_vasp_reupload_docs')],
  ],
  ['Answer some questions', Routes.Onboarding, [...signedIn(), ask('qul_remediation')]],
  ['Make your first trade', Routes.AssetPairDetails, [...signedIn(), MONEY]],
])('suggests "%s", and leads there', async (text, route, actions) => {
  const flags = setFeatureFlags({ ENABLE_NATIVE_ONBOARDING: true, expressVerificationEnabled: true })
  renderScreen(FTUECard, flags, ...actions)
  fireEvent.click(screen.getByText(text))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(route))
})

it('offers a deposit to who is verified and has no money yet', async () => {
  renderScreen({ name: Routes.AccountVerified }, ...signedIn())
  const routes = [{ name: Routes.AssetPairDetails }, { name: Routes.AccountVerified }]
  act(() => navigatorRef.current?.dispatch(CommonActions.reset({ index: 1, routes })))
  fireEvent.click(await screen.findByRole('button', { name: 'Add funds' }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.Funding))
})

it.each([
  ['while something is still unknown', [...signedIn(), OpenOrdersActions.storeOpenOrders(null as never)]],
  [
    'to whose money is on its way',
    [
      ...signedIn(),
      setDepositStatuses([
        { reference_id: 'D', asset: 'EUR', amount: '50', method: 'SEPA', status: 'Pending' },
      ]),
    ],
  ],
  ['to who has traded', [...signedIn(), MONEY, setTradesHistory([{}] as never)]],
])('suggests nothing %s', (_when, actions) => {
  const { container } = renderScreen(FTUECard, ...actions)
  expect(container.textContent).toBe('')
})

it('tells who waits for their account so, in place of offering a new one', async () => {
  renderScreen(FTUEPanel, setLoginError(NO_ANSWER))
  await screen.findByText(/You’re still signed in/)
  expect(screen.queryByText('Create an account')).toBeNull()
})

it('leaves the market free again when the money comes while the panel asks for it', async () => {
  const { store } = renderScreen(FTUEPanel, ...signedIn())
  const routes = [{ name: Routes.AssetPairDetails }, { name: 'TestedScreen' }]
  act(() => navigatorRef.current?.dispatch(CommonActions.reset({ index: 1, routes })))
  expect(screen.getByRole('button', { name: 'Add funds' })).toBeTruthy()
  act(() => void store.dispatch(MONEY))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AssetPairDetails))
})

it('says once that documents were refused, until others are handed in', () => {
  const show = vi.spyOn(ToastService, 'show')
  const { store } = startStore(ftueEffects)
  const fail = () => store.dispatch(verification.verificationTier3Failed())
  fail()
  fail()
  expect(show).toHaveBeenCalledOnce()
  store.dispatch(
    verification.setUserHasSeenVerificationFailedToast({ userHasSeenVerificationFailedToast: false }),
  )
  fail()
  expect(show).toHaveBeenCalledTimes(2)
})

it.each([
  ['who can’t deposit', {}, false, 1],
  ['who has waited for the review', { USD: [{ name: 'Bank' }] }, true, 1],
  ['nobody else', { USD: [{ name: 'Bank' }] }, false, 0],
])('tells at the start of refused documents: %s', (_who, methods, hasWaited, times) => {
  const { store, dispatched } = startStore(ftueEffects)
  store.dispatch(verification.setAccountVerificationPending(hasWaited))
  for (const action of signedIn(LESS, 'FAILED'))
    store.dispatch(action.type === setDepositMethods.type ? setDepositMethods(methods as never) : action)
  const told = dispatched.filter(({ type }) => type === verification.verificationTier3Failed.type)
  expect(told).toHaveLength(times)
  expect(store.getState().onboarding.persistedOnboarding.verificationPending).toBeFalsy()
})

it('tells who can deposit of a refused document at one start only, also while another is reviewed', () => {
  const show = vi.spyOn(ToastService, 'show')
  const documents = verification.setDocuments({
    documents_uploaded: [
      { id: 'a', status: 'FAILED', type_key: 1, type_code: 'Identity' },
      { id: 'b', status: 'REVIEW', type_key: 2, type_code: 'Residence' },
    ],
    documents_required: { 3: [{ key: 1 }, { key: 2 }] },
  } as object as DocumentsRecord)
  const start = (isPending = false) => {
    show.mockClear()
    const { store } = startStore(ftueEffects)
    store.dispatch(verification.setAccountVerificationPending(isPending))
    for (const action of signedIn(LESS))
      store.dispatch(action.type === verification.setDocuments.type ? documents : action)
    return store.getState().onboarding.persistedOnboarding.verificationPending
  }
  const isPending = start(true)
  expect(show).toHaveBeenCalledOnce()
  start(isPending)
  expect(show).not.toHaveBeenCalled()
})

it('goes on with a review also while nobody knows how to deposit', () => {
  const { store, dispatched } = startStore(ftueEffects)
  for (const action of signedIn(LESS, 'REVIEW'))
    if (action.type !== setDepositMethods.type) store.dispatch(action)
  expect(dispatched.map(({ type }) => type)).toContain(verification.checkTier3VerificationStatus.type)
})

it('goes on with a review for everybody who signs in, and tells once that it is over', async () => {
  const clock = createClock()
  const { store, dispatched } = startStore([...ftueEffects, createTier3Effect(clock)])
  const count = (type: string) => dispatched.filter(action => action.type === type).length
  const signIn = () => signedIn(LESS, 'REVIEW').forEach(store.dispatch)
  signIn()
  expect(count(verification.checkTier3VerificationStatus.type)).toBe(1)
  store.dispatch(setAuthenticated(false))
  signIn()
  expect(count(verification.checkTier3VerificationStatus.type)).toBe(2)

  store.dispatch(verification.setAccountVerificationPending(true))
  await clock.pass(60_000)
  store.dispatch(setAccountSettings({} as AccountSettings))
  store.dispatch(handedIn('VERIFIED'))
  for (let times = 0; times < 2; times++) store.dispatch(setAccountProfile({ tier_bucket: 'intermediate' }))
  await clock.pass(0)
  expect(count(verification.tier3VerificationSuccessful.type)).toBe(1)
})
