/*
 * Runs the effects for loading, retrying, pausing and submitting, with requests that stay open
 * until a test answers them. Where flows and submissions meet, start() joins both effects to a
 * real store; the retry and pause effects run alone through runEffect, which collects the actions
 * they emit. Time passes only on the clock a test moves. Answers go to the oldest open request, so
 * the order of answer() and fail() has to follow the order of asking.
 */
import { expect, it, vi } from 'vitest'
import type { getKycFlows as request, KycFlowRecord, submitKycFlowData } from '@veltra/api/operations/kyc'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import * as actions from '../state/kycFlowActions'
import { kycFlowReadySelector, submitKycResultForFlowSelector } from '../state/kycFlowSelectors'
import { convertKYCFlow } from './convertKYCFlow'
import { createFlowsEffect, createPauseEffect, createRetryFlowsEffect } from './flows.effects'
import { createSubmissionEffect } from './submission.effects'

/**
 * Two calls with the same arguments give equal records and so the same hash, which is how a test
 * lets the exchange send the same flow twice.
 */
const record = (title: string, field = 'city'): KycFlowRecord => ({
  id: 'id',
  name: 'qul_remediation',
  title,
  type: 'remediation',
  next: { data_schema: { properties: { [field]: { anyOf: [] } } } },
})

/**
 * A timer fires after the promise callbacks that are already due, so the effects have dealt with
 * an answer by then.
 */
const settle = () => new Promise(resolve => setTimeout(resolve))

/** Requests that wait for the test to answer them. */
const createClient = () => {
  const waiting: { resolve: (answer: unknown) => void; reject: (error: Error) => void }[] = []
  const ask = vi.fn((_args?: unknown) => new Promise((resolve, reject) => waiting.push({ resolve, reject })))
  // Does nothing when no request is open. Called without flows, it sends an empty result, which is
  // enough for a submission.
  const answer = async (...flows: KycFlowRecord[]) => {
    waiting.shift()?.resolve({ data: { result: flows } })
    await settle()
  }
  // An ordinary error, not SessionEnded, so the effect reports it as a failed load.
  const fail = async () => {
    waiting.shift()?.reject(new Error('Offline'))
    await settle()
  }
  return { ask, answer, fail }
}

const start = () => {
  const flows = createClient()
  const submissions = createClient()
  // Only the flows effect gets this clock; it governs the pause before an outdated list is asked
  // for again.
  const clock = createClock()
  const { store } = startStore([
    createFlowsEffect(flows.ask as unknown as typeof request, clock),
    createSubmissionEffect(submissions.ask as unknown as typeof submitKycFlowData),
  ])
  // The flows effect drops requests while nobody is signed in, so this has to come before the
  // first getKycFlows.
  store.dispatch(setAuthenticated(true, 'a'))
  store.dispatch(setCsrfAuth('x'))
  return { clock, store, flows, submissions, read: () => store.getState().onboarding.kycFlow }
}

it('lets a slow answer come, and asks once more for who has asked meanwhile', async () => {
  const { store, flows, read } = start()
  // The first request starts a load; the other three shrink to a single one that waits for it.
  for (let times = 0; times < 4; times++) store.dispatch(actions.getKycFlows())
  expect(flows.ask).toHaveBeenCalledOnce()
  await flows.answer(record('first'))
  // The answer belongs to request 0 while 3 is the newest, so its flows show but the status goes
  // back to 'LOADING'.
  expect(read()).toMatchObject({ flows: [{ title: 'first' }], getKycFlowsActionStatus: 'LOADING' })
  expect(flows.ask).toHaveBeenCalledTimes(2)
  const [first] = read().flows ?? []
  await flows.answer(record('first'))
  expect(read().getKycFlowsActionStatus).toBe('SUCCESS')
  // Compares by identity: the second answer has the same hash, so the flow already in the state
  // must be used again, not an equal copy.
  expect(read().flows?.[0]).toBe(first)
})

it('shows what doesn’t need the flows while they can’t be loaded, and tries again', async () => {
  const { store, flows } = start()
  store.dispatch(actions.getKycFlows())
  expect(kycFlowReadySelector(store.getState())).toBe(false)
  await flows.fail()
  // A new load is under way here, yet what was ready after the failure stays ready.
  store.dispatch(actions.getKycFlows())
  expect(kycFlowReadySelector(store.getState())).toBe(true)

  const clock = createClock()
  const { send, answers } = runEffect(createRetryFlowsEffect(clock))
  // Stands in for a failed load, since this effect runs without the one that loads.
  send(actions.setGetKycFlowsActionStatus('ERROR'))
  await clock.pass(5000)
  send(actions.setGetKycFlowsActionStatus('ERROR'))
  // The second wait is 10,000 ms. One millisecond short of it, only the request from the first
  // wait is there.
  await clock.pass(9999)
  expect(answers).toEqual([actions.getKycFlows()])
  await clock.pass(1)
  expect(answers).toHaveLength(2)
})

it('asks again while Britons may not answer, and once their day has passed', async () => {
  const questions = { ...record('post_t2_uk_questionnaire'), name: 'post_t2', type: 'onboarding' }
  // Includes the sign-in and the flag for flows, as the effect asks for nothing without them.
  const stateWith = (status: string) =>
    stateAfter(
      setFeatureFlags({ ukFinPromFlowsEnabled: true, kycFlowEnabled: true }),
      setCsrfAuth('x'),
      setAuthenticated(true),
      actions.setKycFlows([convertKYCFlow({ ...questions, status })]),
    )
  const clock = createClock()
  const { send, setState, answers } = runEffect(createPauseEffect(clock), stateWith('pending'))
  // Exactly one interval of the check, hence one request.
  await clock.pass(10 * 60_000)
  expect(answers).toEqual([actions.getKycFlows()])
  setState(stateWith('in_progress'))
  // Room for six checks, but 'in_progress' has ended the interval, so none happens.
  await clock.pass(60 * 60_000)
  expect(answers).toHaveLength(1)
  // Works without a lock, because this action doesn't pass through the interval.
  send(actions.coolOffPeriodEnded())
  expect(answers).toHaveLength(2)
})

it('sends the answers as they were asked for, though the exchange asks something else by now', async () => {
  const { store, flows, submissions, read } = start()
  store.dispatch(actions.getKycFlows())
  await flows.answer(record('asked', 'purpose'))
  // Kept from the first list, because the next one replaces it before the answers are sent.
  const { id, name, type, title, hash } = read().flows![0]!
  store.dispatch(
    actions.setKycAnswer(name, { type: 'selection', key: 'purpose', selectionIndex: 0, const: 'rent' }),
  )
  store.dispatch(actions.getKycFlows())
  // Now the list holds a flow with another title and question, so the submission can't find the
  // old fields there.
  await flows.answer(record('new', 'other'))

  store.dispatch(actions.submitKycFlowData(id, name, type, title, hash))
  const getResult = () => submitKycResultForFlowSelector(store.getState(), { flowHash: hash }).result
  expect(getResult()).toBe('LOADING')
  // 'purpose' was a question of the replaced version, which shows that the hash decides which
  // fields are read.
  expect(submissions.ask.mock.calls[0]?.[0]).toMatchObject({
    path: { id: 'id' },
    payload: { purpose: 'rent' },
  })
  await submissions.answer()
  // A successful submission starts a new load at once, which is why the list counts as loading
  // again.
  expect([getResult(), read().getKycFlowsActionStatus]).toEqual(['SUCCESS', 'LOADING'])
})

it('asks nothing again that was just answered, and waits for what is asked next', async () => {
  const { clock, store, flows, submissions, read } = start()
  const answered = record('answered')
  store.dispatch(actions.getKycFlows())
  await flows.answer(answered)
  const { id, name, type, title, hash } = read().flows![0]!
  store.dispatch(actions.submitKycFlowData(id, name, type, title, hash))
  await submissions.answer()
  // The exchange still lists what was just answered. That flow is left out, and the list counts as
  // outdated.
  await flows.answer(answered)
  expect(read()).toMatchObject({ flows: [], getKycFlowsActionStatus: 'LOADING' })
  // The length of the pause. Before it is over no request is open, and the next answer would go
  // nowhere.
  await clock.pass(1000)
  await flows.answer(record('next'))
  expect(read()).toMatchObject({ flows: [{ title: 'next' }], getKycFlowsActionStatus: 'SUCCESS' })
})

it('doesn’t take a lost answer for a refusal', async () => {
  const { store, submissions } = start()
  store.dispatch(actions.submitKycFlowData('id', 'name', 'type', 'title', 'hash'))
  await submissions.fail()
  // 'ERROR' means that no answer came, whereas 'FAIL' is the result that makes the effects ask for
  // the list again.
  expect(submitKycResultForFlowSelector(store.getState(), { flowHash: 'hash' }).result).toBe('ERROR')
  expect(submitKycResultForFlowSelector(store.getState(), { flowHash: 'other' }).result).toBe('NOT_SET')
})

it('sends one questionnaire while another is on its way, and neither twice', async () => {
  const { store, submissions } = start()
  const submit = (hash: string) =>
    store.dispatch(actions.submitKycFlowData(hash, 'name', 'type', 'title', hash))
  const getResult = (flowHash: string) =>
    submitKycResultForFlowSelector(store.getState(), { flowHash }).result
  // The second submission under each hash comes while the first is still open and is dropped,
  // which leaves two requests for four calls.
  for (const hash of ['terms', 'terms', 'questions', 'questions']) submit(hash)
  expect(submissions.ask).toHaveBeenCalledTimes(2)
  // Reaches 'terms', which was sent first; the answer after it goes to 'questions'.
  await submissions.fail()
  await submissions.answer()
  expect(['terms', 'questions'].map(getResult)).toEqual(['ERROR', 'SUCCESS'])
  // The failed request is over, so the same hash may be sent again.
  submit('terms')
  expect(submissions.ask).toHaveBeenCalledTimes(3)
})
