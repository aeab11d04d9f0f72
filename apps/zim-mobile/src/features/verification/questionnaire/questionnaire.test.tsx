import { act, fireEvent, screen } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import type { DocumentRequirement } from '@veltra/api/operations/documents'
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import { logout, setAuthenticated, setCsrfAuth, setLoggingOut } from '@veltra/authentication/authActions'
import type { Action } from '@veltra/framework/createAction'
import { getCurrentRoute, navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { convertKYCFlow } from '@veltra/onboarding/kyc/convertKYCFlow'
import { getKycFlowSubmissionData } from '@veltra/onboarding/kyc/getKycFlowSubmissionData'
import * as actions from '@veltra/onboarding/state/kycFlowActions'
import { getDocuments, setDocuments } from '@veltra/onboarding/state/verificationActions'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import * as views from './views'

const flowOf = (name: string, title = name, rest: Partial<KycFlowRecord> = {}) =>
  convertKYCFlow({ id: title, name, title, type: 'remediation', ...rest })
const blocking = { modality: 'blocking' }

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const types = (dispatched: readonly Action[]) => dispatched.map(({ type }) => type)
const SIGNED_IN = [setCsrfAuth('token'), setAuthenticated(true)]

const start = (flow: ReturnType<typeof flowOf>, ...more: Action[]) =>
  renderScreen(
    { screen: views.OnboardingStartQuestionnaireView, params: { flowName: flow.name } },
    ...SIGNED_IN,
    actions.setKycFlows([flow]),
    ...more,
  )

it.each([
  ['ca_account_appropriateness', undefined, {}, 'Does investing suit you?', 'Continue'],
  ['qen_remediation', undefined, {}, 'Tell us a little more about you', 'Get verified'],
  ['brisel_t34_reupload_docs', undefined, {}, 'We need new documents from you', 'Continue'],
  ['post_t2', 'post_t2_uk_questionnaire', {}, 'What kind of investor are you?', 'Continue'],
  ['post_t2', 'post_t2_uk_knowledge_assessment', {}, 'Show us that you know the risks', 'Start the test'],
  [
    'post_t2',
    'post_t2_uk_knowledge_assessment',
    { ...blocking, status: 'pending' },
    'You can try again 24 hours after your last try',
    'Not available yet',
  ],
  ['qul_remediation', undefined, {}, 'We have some questions', 'Continue'],
])('says why the exchange asks %s, %s, %j', (name, title, rest, heading, button) => {
  start(flowOf(name, title, rest))
  expect(screen.getByRole('heading').textContent).toBe(heading)
  const { ariaDisabled } = screen.getByRole('button', { name: button })
  expect(ariaDisabled).toBe('status' in rest ? 'true' : null)
  // Also where it blocks the user, as long as there is nothing to answer.
  press('Close')
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it('keeps questions that change locked settings until these are unlocked', () => {
  const { dispatched } = start(
    flowOf('qen_remediation', 'qen_remediation_ssn'),
    setAccountSettings({ settings_lock: true } as never),
  )
  press('Get verified')
  expect(getCurrentRoute()?.name).toBe(Routes.GlsBlockInfoPanel)
  expect(types(dispatched)).toContain(actions.acknowledgedKycFlow.type)
})

it('lets who waits for a verification do nothing but sign out', () => {
  const { dispatched, store } = start(flowOf('brisel_pending_remediation_verification', undefined, blocking))
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  press('Sign out')
  expect(types(dispatched)).toContain(logout.type)
  act(() => void store.dispatch(setLoggingOut(true)))
  expect(screen.queryByRole('heading')).toBeNull()
})

it.each([
  ['puts questions off when their first screen is left by the back button', {}, ['qul_remediation']],
  ['doesn’t let go of questions that block the user', blocking, []],
])('%s', (_rule, rest, dismissed) => {
  const { store } = start(flowOf('qul_remediation', undefined, rest))
  act(() => navigatorRef.resetRoot({ routes: [{ name: Routes.Root }] }))
  expect(store.getState().onboarding.kycFlow.dismissedFlowIds).toEqual(dismissed)
})

const IDENTITY = { key: 1, code: 'Identity', sub_types: [{ key: 11, requires_back: false }] }
const documentsWith = (...required: object[]) =>
  setDocuments({
    documents_uploaded: [],
    documents_required: { 3: required as DocumentRequirement[] },
    documents_optional: {},
  })

const PROCESSING = flowOf('qen_remediation', 'x', { status: 'processing' })
const DOCUMENTS = flowOf('qen_remediation', 'qen_remediation_docs')

const wait = (...more: Action[]) => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const { store, dispatched } = renderScreen(
    { screen: views.OnboardingKycSubmitProcessingView },
    ...SIGNED_IN,
    ...more,
  )
  return {
    dispatched,
    dispatch: (action: Action) => act(() => void store.dispatch(action)),
    countRequests: () => types(dispatched).filter(type => type === actions.getKycFlows.type).length,
  }
}
afterEach(() => void vi.useRealTimers())

it('asks for the flows as long as it is in front, and leaves what lies above alone', () => {
  const { countRequests, dispatch } = wait(actions.setKycFlows([PROCESSING]))
  vi.advanceTimersByTime(4000)
  expect(countRequests()).toBe(2)
  act(() => navigationService.navigate('OnboardingContactCE', { flowName: 'x' }))
  vi.advanceTimersByTime(4000)
  dispatch(actions.setKycFlows([]))
  expect(countRequests()).toBe(2)
  expect(getCurrentRoute()?.name).toBe('OnboardingContactCE')
  act(() => navigationService.goBack())
  expect(getCurrentRoute()).toMatchObject({
    name: 'OnboardingKycSubmitSuccess',
    params: { verificationStatus: 'COMPLETE' },
  })
})

it('waits for the flows, and for the documents that they ask for', () => {
  const { dispatch, dispatched } = wait(documentsWith())
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  dispatch(actions.setKycFlows([DOCUMENTS]))
  expect(types(dispatched)).toContain(getDocuments.type)
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  dispatch(documentsWith(IDENTITY))
  // Whoever got back to the wait would be led on again at once.
  expect(navigatorRef.getRootState()?.routes).toMatchObject([{ name: 'OnboardingSelectIdType' }])
})

it('goes home when the exchange asks for documents, and misses none', () => {
  const { dispatch } = wait(documentsWith(), actions.setKycFlows([DOCUMENTS]))
  dispatch(documentsWith())
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it.each([
  { type: 'object', title: 'terms_of_service', const: 'accepted' },
  { type: 'string', const: 'accepted' },
])('agrees to terms without boxes by its button: %j', terms => {
  const flow = flowOf('europe_terms_of_service', undefined, {
    ...blocking,
    next: { data_schema: { properties: { terms } } },
  })
  const { store, dispatched } = renderScreen(
    {
      screen: views.OnboardingLegalAgreementsView,
      params: { flowName: flow.name, flowHash: flow.hash },
    },
    ...SIGNED_IN,
    actions.setKycFlows([flow]),
  )
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  press('Agree')
  const answers = store.getState().onboarding.kycFlow.flowAnswers?.[flow.name]
  expect(getKycFlowSubmissionData(flow.fields, answers)).toEqual({ terms: 'accepted' })
  expect(types(dispatched)).toContain(actions.submitKycFlowData.type)
})

const failTest = (remainingAttemptCount?: number) => {
  const flow = flowOf('post_t2', 'post_t2_uk_knowledge_assessment', {
    next: { data_schema: { properties: { protection: { type: 'string', title: 'protection' } } } },
  })
  const { store } = renderScreen(
    {
      screen: views.OnboardingKycSubmitCategoryErrorView,
      params: {
        flowName: flow.name,
        remainingAttemptCount,
        kycSubmissionCategories: [{ text: 'protection', isCorrectAnswer: false }],
      },
    },
    actions.setKycFlows([flow]),
  )
  return { flow, store }
}

it('takes a test again as the exchange asks it by then', () => {
  const { flow, store } = failTest()
  const change = (changes: object) =>
    act(() => void store.dispatch(actions.setKycFlows([{ ...flow, ...changes }])))
  change({ status: 'pending' })
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull()
  change({ hash: 'last attempt' })
  press('Try again')
  expect(getCurrentRoute()?.params).toMatchObject({ params: { flowHash: 'last attempt' } })
})

it('offers no other try after the last one', () => {
  failTest(0)
  expect(screen.getByRole('img', { name: 'Wrong' })).toBeTruthy()
  press('Continue')
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it('leaves a page of questions that are asked no more', () => {
  renderScreen({
    screen: views.OnboardingKycFlowView,
    params: { flowName: 'post_t2', flowHash: 'x', screenIndex: 0, editAnswerMode: false },
  })
  expect(getCurrentRoute()?.name).toBe(Routes.Root)
})

it('lets who has left the last page go on from the others once their answers have arrived', () => {
  const question = { type: 'string', title: 'remarks', minLength: 0 }
  const properties = { remarks: question, more: question }
  const flow = flowOf('qul_remediation', undefined, { next: { data_schema: { properties } } })
  const { id, name, type, title, hash } = flow
  const { store } = renderScreen(
    {
      screen: views.OnboardingKycFlowView,
      params: { flowName: name, flowHash: hash, screenIndex: 0, editAnswerMode: false },
    },
    ...SIGNED_IN,
    actions.setKycFlows([flow]),
    actions.submitKycFlowData(id, name, type, title, hash),
  )
  const isBusy = () => screen.getByRole('button', { name: 'Continue' }).ariaBusy
  expect(isBusy()).toBe('true')
  act(() => void store.dispatch(actions.setSubmitKycFlowResult(id, name, type, title, hash, 'SUCCESS')))
  expect(isBusy()).toBe('false')
})

it('holds who sends answers until they have arrived, but not while nobody can tell what else is asked', () => {
  const properties = { terms: { type: 'object', const: 'accepted' } }
  const flow = flowOf('europe_terms_of_service', undefined, { next: { data_schema: { properties } } })
  const { id, name, type, title, hash } = flow
  const { store } = renderScreen(
    { screen: views.OnboardingLegalAgreementsView, params: { flowName: name, flowHash: hash } },
    ...SIGNED_IN,
    actions.setKycFlows([flow]),
    actions.submitKycFlowData(id, name, type, title, hash),
    actions.setGetKycFlowsActionStatus('ERROR'),
  )
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  act(() => {
    store.dispatch(actions.getKycFlows())
    store.dispatch(actions.setSubmitKycFlowResult(id, name, type, title, hash, 'SUCCESS'))
  })
  expect(screen.getByRole('button', { name: 'Agree' }).ariaBusy).toBe('true')
  expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy()
})
