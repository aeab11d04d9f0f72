import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { createAction, type Action } from '@veltra/framework/createAction'
import { loadingActionSelector } from '@veltra/framework/loading'
import { errorReporting } from '@veltra/platform/errorReporting'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { createMoneyEpic, type MoneyEnd, type Tell } from './createMoneyEpic'
import { createWithdrawal } from './operations/withdrawals'
import { SETTLED_AFTER_MS } from './sentSettings'
import { startServer } from './testing/startServer'

const withdraw = createAction('WITHDRAW', (tell?: Tell) => ({ tell }))
const accepted = createAction('ACCEPTED')
const refused = createAction('REFUSED')
const unknown = createAction('UNKNOWN')
const loadBalances = createAction('LOAD_BALANCES')

const OUTCOMES = new Set<string>([accepted, refused, unknown].map(({ type }) => type))
const WITHDRAWAL = { asset: 'XBT', amount: '1', name: 'mine', fee_included: true }

const setUp = ({
  send = (signal: AbortSignal): Promise<unknown> =>
    createWithdrawal({ payload: WITHDRAWAL as never, options: { signal } }),
  onAccepted = (): Action => accepted(),
} = {}) => {
  const { store, dispatched } = startStore([
    createMoneyEpic(withdraw, (_action, _state, signal) => send(signal), onAccepted, {
      onRefused: () => refused(),
      onUnknown: () => unknown(),
    }),
  ])
  const isRunning = () => loadingActionSelector(store.getState(), withdraw.type)
  /** What the senders hear, in turn. */
  const ends: MoneyEnd['name'][] = []
  return {
    ends,
    press: () => store.dispatch(withdraw(({ name }) => ends.push(name))),
    isRunning,
    settled: () => vi.waitFor(() => expect(isRunning()).toBe(false)),
    outcome: () => dispatched.map(({ type }) => type).filter(type => OUTCOMES.has(type)),
  }
}

const UNKNOWN = [unknown.type]

describe('a request that moves money', () => {
  let server: Awaited<ReturnType<typeof startServer>>
  beforeAll(async () => void (server = await startServer()))
  afterAll(() => server.close())
  beforeEach(() => {
    server.reset({ csrf: { auth: 'held' } })
    server.replies['GET /csrf/withdraw'] = { body: { result: { csrf_token: 'T' } } }
  })

  const funds = { errors: [{ errorClass: 'Funding', type: 'Insufficient funds' }] }
  const unsure = { errors: [{ errorClass: 'Service', type: 'Unavailable' }] }
  const warning = { errors: [{ severity: 'W', type: 'Careful' }] }
  const WITHDRAWALS = 'POST /withdrawals'
  it.each([
    ['an answer', WITHDRAWALS, { body: { result: 'OK', ...warning } }, [accepted.type]],
    ['a refusal', WITHDRAWALS, { status: 400, body: funds }, [refused.type]],
    ['a refusal in a success', WITHDRAWALS, { body: { result: 'OK', ...funds } }, [refused.type]],
    ['too many requests', WITHDRAWALS, { status: 429, body: '' }, [refused.type]],
    ['no token', 'GET /csrf/withdraw', { isLost: true }, [refused.type]],
    ['a lost connection', WITHDRAWALS, { isLost: true }, UNKNOWN],
    ['a reply that is no JSON', WITHDRAWALS, { body: '<html>' }, UNKNOWN],
    ['a fault of the server', WITHDRAWALS, { status: 500, body: funds }, UNKNOWN],
    ['a service that stopped waiting', WITHDRAWALS, { status: 400, body: unsure }, UNKNOWN],
    ['a gateway that stops waiting', WITHDRAWALS, { status: 408, body: '' }, UNKNOWN],
  ])('ends with what is known after %s, and is sent only once', async (_, target, reply, expected) => {
    server.replies[target] = reply
    const { press, settled, outcome, ends } = setUp()
    press()
    press()
    await settled()
    expect(outcome()).toEqual(expected)
    expect(ends).toEqual(['busy', expected[0]!.toLowerCase()])
    expect(server.targets().filter(sent => sent === target)).toHaveLength(1)
  })
})

it('takes no fault in handling an accepted request for a failure of the request', async () => {
  const report = vi.spyOn(errorReporting, 'captureException').mockReturnValue()
  const { press, settled, outcome } = setUp({
    send: async () => 'OK',
    onAccepted: () => {
      throw new TypeError('broken')
    },
  })
  press()
  await settled()
  expect(outcome()).toEqual([])
  expect(report).toHaveBeenCalledOnce()
})

it.each([
  ['done', async () => 'done'],
  ['unknown', () => Promise.reject(new TypeError('offline'))],
])(
  'loads what shows money at once, and again once lists show it, after an end that is %s',
  async (_end, answer) => {
    const clock = createClock()
    const request = vi.fn<() => Promise<unknown>>(answer)
    const epic = createMoneyEpic(withdraw, request, () => accepted(), {
      onRefused: () => refused(),
      shownBy: () => [loadBalances()],
      scheduler: clock,
    })
    const { send, answers } = runEffect(epic, { loading: {} })
    const loads = () => answers.filter(({ type }) => type === loadBalances.type).length
    send(withdraw())
    await clock.pass(100)
    expect(loads()).toBe(1)
    await clock.pass(SETTLED_AFTER_MS)
    expect(loads()).toBe(2)
    send(withdraw())
    expect(request).toHaveBeenCalledTimes(2)
  },
)
