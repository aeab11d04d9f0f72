import { beforeEach, expect, it, vi } from 'vitest'
import { createAction } from '@veltra/framework/createAction'
import { changeSession } from '@veltra/framework/session'
import { syncStorageService } from '@veltra/framework/storage'
import { storedSession } from '@veltra/framework/storedSession'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { createMoneyEpic } from './createMoneyEpic'
import { failUnsent } from './csrf'
import { askToRepeat, isOnItsWay, moneyLost, moneySearchEnded, type ListedRequest } from './lostMoney'

const withdraw = createAction('WITHDRAW')
const load = createAction('LOAD')

beforeEach(changeSession)

const setUp = (before: readonly ListedRequest[] | Error = []) => {
  const clock = createClock()
  let listed = before
  const request = vi.fn((): Promise<unknown> => Promise.reject(new TypeError('offline')))
  const epic = createMoneyEpic(withdraw, request, () => [], {
    scheduler: clock,
    onRefused: () => [],
    onUnknown: () => [],
    shownBy: () => [load()],
    trace: {
      of: () => ({ kind: 'withdrawal', asset: 'XBT', amount: '1' }),
      list: async () => {
        if (listed instanceof Error) throw listed
        return listed
      },
    },
  })
  const { send, answers } = runEffect(epic, { loading: {} })
  const wait = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) await clock.pass(1000)
    return answers
      .filter(({ type }) => type === moneySearchEnded.type)
      .map(({ payload }) => (payload as ReturnType<typeof moneySearchEnded>['payload']).end)
  }
  return {
    request,
    answers,
    wait,
    show: (...more: readonly ListedRequest[]) => {
      listed = more
    },
    press: async () => {
      send(withdraw())
      await clock.pass()
    },
  }
}

const OLD = { id: 'old', isSame: true }
const NEW = { id: 'new', isSame: true }
const OTHER = { id: 'other', isSame: false }

it('finds a request whose answer was lost among what is new, and loads what shows it', async () => {
  const { press, wait, show, answers } = setUp([OLD])
  await press()
  expect(await wait(5)).toEqual([])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  expect(isOnItsWay('withdrawal', 'ETH')).toBe(false)
  show(NEW, OLD)
  expect(await wait(3)).toEqual([{ name: 'found', found: 'new' }])
  expect(answers.map(({ type }) => type)).toContain(load.type)
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(false)
})

it('takes back the question whether to send more once it is known what became of the last request', async () => {
  const { press, wait, show } = setUp()
  await press()
  const answer = askToRepeat('withdrawal', 'XBT')
  expect(getCurrentDialog()).toBeDefined()
  show(NEW)
  await wait(3)
  expect(await answer).toBe(false)
  expect(getCurrentDialog()).toBeUndefined()
})

it.each([
  ['nothing is new', [OLD], [OLD], { name: 'missing', candidates: [] }],
  ['only another one is new', [OLD], [OTHER, OLD], { name: 'missing', candidates: ['other'] }],
  ['nobody knows what was there before', new Error(), [OLD, OTHER], { name: 'missing', candidates: ['old'] }],
])('says what can be told when %s', async (_case, before, after, end) => {
  const { press, wait, show } = setUp(before)
  await press()
  show(...after)
  expect(await wait(40)).toEqual([end])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
})

it('takes none for it of which the exchange has told by its answer', async () => {
  const { press, wait, show, request } = setUp()
  request.mockResolvedValueOnce({ data: { result: { reference_id: 'new' } } })
  await press()
  await press()
  show(NEW)
  expect(await wait(40)).toEqual([{ name: 'missing', candidates: [] }])
})

it.each([
  ['only the second', [NEW], { name: 'missing', candidates: [] }],
  ['both', [NEW, { id: 'late', isSame: true }], { name: 'found', found: 'late' }],
])(
  'tells of two equal ones, of which the second was accepted, when there is %s',
  async (_case, listed, end) => {
    const { press, wait, show, request } = setUp()
    await press()
    request.mockResolvedValueOnce({ data: {} })
    await press()
    show(...listed)
    expect(await wait(40)).toEqual([end])
  },
)

it('looks for nothing that was never sent', async () => {
  const { press, answers, request } = setUp()
  request.mockImplementation(async () => failUnsent(new Error('No token')))
  await press()
  expect(answers.map(({ type }) => type)).not.toContain(moneyLost.type)
})

it('goes on looking once its page was loaded anew, asks before more goes out, and tells the end once', async () => {
  storedSession.mark('exchange')
  const first = setUp([OLD])
  await first.press()
  // The page is gone with all that it knew.
  changeSession()
  const second = setUp([NEW, OLD])
  const third = setUp([NEW, OLD])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  expect(await second.wait(6)).toEqual([{ name: 'found', found: 'new' }])
  expect(await third.wait(6)).toEqual([])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(false)
  storedSession.unmark()
})

it('keeps nothing of a user who has signed out', async () => {
  storedSession.mark('exchange')
  await setUp().press()
  expect(syncStorageService.getString('sentMoney')).toContain('XBT')
  changeSession()
  storedSession.unmark()
  await vi.waitFor(() => expect(syncStorageService.getString('sentMoney')).toBeUndefined())
})
