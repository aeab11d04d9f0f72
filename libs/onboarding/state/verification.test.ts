import { pick, pickBy } from 'es-toolkit/object'
import { expect, it, vi } from 'vitest'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { readProfile } from '@veltra/api/operations/account'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { setAccountCreatedDate, setCountry } from './accountActions'
import { homeCountrySelector } from './accountSelectors'
import { tier2StepsDoneSelector, verificationRequestSelector } from './answerSelectors'
import { resumeVerification$, createTier3Effect, createVerificationEffects } from './verification.effects'
import * as actions from './verificationActions'

const typesOf = (answers: readonly Action[]) => answers.map(({ type }) => type.replace(/.*\//, ''))

const load = vi.fn<() => Promise<unknown>>()
const answer = (profile: AccountProfile) => load.mockResolvedValueOnce({ data: { result: profile } })

it('asks how a quick verification stands until the exchange has decided, whatever goes wrong', async () => {
  const clock = createClock()
  const [express] = createVerificationEffects(load as unknown as typeof readProfile, clock)
  const { send, answers } = runEffect(express!)
  const passOn = async (milliseconds: number) => {
    const before = answers.length
    await clock.pass(milliseconds)
    const news = answers.slice(before)
    const again = news.find(({ type }) => type === actions.checkExpressVerificationStatus.type)
    if (again) send(again)
    return typesOf(news)
  }
  const AGAIN = 'CHECK_EXPRESS_VERIFICATION_STATUS'

  answer({ tier_bucket: 'none' })
  send(actions.checkExpressVerificationStatus(0))
  expect(await passOn(0)).toEqual(['SET_ACCOUNT_PROFILE', AGAIN])
  load.mockRejectedValueOnce(new Error('Offline'))
  expect(await passOn(30_999)).toEqual([])
  expect(await passOn(1)).toEqual([AGAIN])
  answer({ tier_bucket: 'express' })
  expect(await passOn(31_000)).toEqual([
    'TIER_2_COMPLETE',
    'SET_ACCOUNT_PROFILE',
    'SET_IS_EXPRESS_VERIFICATION_PENDING',
  ])

  send(actions.checkExpressVerificationStatus(0))
  send(setAuthenticated(false))
  expect(await passOn(60_000)).toEqual([])
})

it.each<[AccountProfile['tier_bucket'], string]>([
  ['express_failed', 'TIER_2_EXPRESS_FAILED'],
  ['starter', 'TIER_2_COMPLETE'],
  ['incomplete', 'TIER_2_COMPLETE'],
  ['intermediate', 'TIER_2_COMPLETE'],
])('stops asking once the exchange has decided on "%s"', async (tier_bucket, outcome) => {
  const clock = createClock()
  const [express] = createVerificationEffects(load as unknown as typeof readProfile, clock)
  const { send, answers } = runEffect(express!)
  answer({ tier_bucket })
  send(actions.checkExpressVerificationStatus(0))
  await clock.pass(0)
  expect(typesOf(answers)).toEqual([outcome, 'SET_ACCOUNT_PROFILE', 'SET_IS_EXPRESS_VERIFICATION_PENDING'])
})

const UNDECIDED = { tier_bucket: 'none', tier_verifiable: true, country: 'US' } as const

it.each<[when: string, times: number, profile: AccountProfile, actions: Action[]]>([
  ['after a restart', 1, UNDECIDED, [actions.setTargetVerificationTier('express')]],
  [
    'after a sign-out',
    1,
    UNDECIDED,
    [setFeatureFlags({ expressVerificationEnabled: true }), setAccountSettings({} as AccountSettings)],
  ],
  [
    'of nobody who has to tell again who they are',
    0,
    { ...UNDECIDED, tier_verifiable: false },
    [actions.setTargetVerificationTier('express')],
  ],
  [
    'of nobody who hands documents in',
    0,
    UNDECIDED,
    [setAccountSettings({} as AccountSettings), actions.setTargetVerificationTier('t3')],
  ],
])('waits once again %s for the outcome of a quick verification', (_when, times, profile, known) => {
  const { store, dispatched } = startStore([resumeVerification$])
  store.dispatch(setAccountProfile(profile))
  known.forEach(store.dispatch)
  store.dispatch(setAccountProfile(profile))
  store.dispatch(setAccountProfile(profile))
  const checks = dispatched.filter(({ type }) => type === actions.checkExpressVerificationStatus.type)
  expect(checks).toHaveLength(times)
  expect(store.getState().onboarding.verification.isExpressVerificationPending).toBe(times > 0)
})

const SIGNED_IN = [setAuthenticated(true, 'a'), setCsrfAuth('x')]
const upload = (type: number, status: string) => ({ type_key: type, status, id: String(type) })
const documentsOf = (...statuses: string[]) =>
  ({
    documents_uploaded: statuses.map((status, index) => upload(index + 1, status)),
    documents_required: { 3: statuses.map((_status, index) => ({ key: index + 1 })) },
  }) as never

it.each<[what: string, profile: AccountProfile, documents: string[], outcome: string[]]>([
  ['is over', { tier_bucket: 'intermediate' }, ['REVIEW'], ['TIER_3_VERIFICATION_SUCCESSFUL']],
  ['has failed', {}, ['FAILED', 'INVALID'], ['TIER_3_FAILED']],
  ['has failed in part', {}, ['FAILED', 'REVIEW'], ['TIER_3_FAILED', 'CHECK_TIER_3_VERIFICATION_STATUS']],
  ['goes on', {}, ['REVIEW', 'CHECK'], ['CHECK_TIER_3_VERIFICATION_STATUS']],
])(
  'tells that the review of documents %s, also to who signs in again',
  async (_what, profile, statuses, outcome) => {
    const clock = createClock()
    const news = [
      setAccountSettings(),
      setAccountProfile(profile),
      actions.setDocuments(documentsOf(...statuses)),
    ]
    const { send, answers } = runEffect(createTier3Effect(clock), stateAfter(...SIGNED_IN, ...news))
    send(setAuthenticated(false))
    send(actions.checkTier3VerificationStatus())
    await clock.pass(59_999)
    expect(answers).toEqual([])
    await clock.pass(1)
    expect(typesOf(answers)).toEqual(['LOAD_ACCOUNT_SETTINGS', 'LOAD_ACCOUNT_PROFILE', 'GET_DOCUMENTS'])
    news.toReversed().forEach(send)
    await clock.pass(0)
    expect(typesOf(answers.slice(3))).toEqual(outcome)
  },
)

it('sends what the user has told as the exchange wants it, over what it knows already', () => {
  const request = verificationRequestSelector(
    stateAfter(
      setAccountProfile({ first_name: 'Old', last_name: 'Name', country: 'CA', middle_name: 'M' }),
      actions.setName('Olga', 'Brandt'),
      actions.setDateOfBirth(new Date(1990, 0, 5)),
      actions.setSSN('123-45-6789'),
      actions.setPartialSSN('1111'),
      actions.setAddress('Elm 1\nFloor 2\nLeft\nDoor 3', '10115', 'Berlin', 'DE', ''),
      actions.setPhoneNumber('49', '30123'),
    ),
  )
  expect(request).toEqual({
    middle_name: 'M',
    first_name: 'Olga',
    last_name: 'Brandt',
    dob: '1990-01-05',
    ssn: '123-45-6789',
    partial_govtid: '6789',
    address1: 'Elm 1',
    address2: 'Floor 2',
    address3: 'Left Door 3',
    postal_code: '10115',
    city: 'Berlin',
    country: 'DE',
    province: '',
    phone: '+49 30123',
    phone_type: 'M',
  })
})

it.each([
  [{}, {}],
  [{ postal_code: '10115' }, { postal_code: '' }],
])('sends no postcode with an address that has none, but takes back the last one: %j', (known, sent) => {
  const profile = setAccountProfile({ first_name: 'Olga', ...known })
  const request = verificationRequestSelector(
    stateAfter(profile, actions.setAddress('Pier 1', '', 'Doha', 'QA', '')),
  )
  expect(pick(request, ['postal_code'])).toEqual(sent)
})

it.each([
  [true, ['mobile', 'name', 'dob', 'address', 'occupation']],
  [false, ['occupation']],
])('counts as done what the exchange knows already, if it takes that: %s', (tier_verifiable, done) => {
  const state = stateAfter(setAccountProfile({ tier_verifiable }), actions.setOccupation(3))
  expect(Object.keys(pickBy(tier2StepsDoneSelector(state), Boolean))).toEqual(done)
})

it('forgets what was told once it is sent or given up, but not the documents', () => {
  const told = [actions.setSSN('123-45-6789'), actions.setDocuments(null), setAccountCreatedDate('x')]
  for (const end of [actions.cancelVerification(), actions.verificationTier2Complete(true)]) {
    const { verification } = stateAfter(...told, end).onboarding
    expect([verification.ssn, verification.documentsLoaded]).toEqual([null, true])
  }
  const profile = setAccountProfile({ country: 'DE' })
  expect(homeCountrySelector(stateAfter(profile, setCountry('US'), actions.cancelVerification()))).toBe('DE')
})
