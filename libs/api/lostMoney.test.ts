import i18next from 'i18next'
import { beforeEach, expect, it, vi } from 'vitest'
import { createAction } from '@veltra/framework/createAction'
import { changeSession } from '@veltra/framework/session'
import { syncStorageService } from '@veltra/framework/storage'
import { storedSession } from '@veltra/framework/storedSession'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { createMoneyEpic } from './createMoneyEpic'
import { failUnsent } from './csrf'
import { askToRepeat, isOnItsWay, moneyLost } from './lostMoney'
import { moneyUser$, type ListedMoney } from './moneyNotes'

const withdraw = createAction('WITHDRAW')

const signOut = () => {
  changeSession()
  moneyUser$.next(undefined)
  storedSession.unmark()
}
const signIn = (user?: string) => {
  signOut()
  storedSession.mark('exchange')
  moneyUser$.next(user)
}

beforeEach(() => {
  syncStorageService.clearAll()
  signIn('maya')
})

const setUp = (before: readonly ListedMoney[] | Error = []) => {
  const clock = createClock()
  let listed = before
  const request = vi.fn((): Promise<unknown> => Promise.reject(new TypeError('offline')))
  const epic = createMoneyEpic(withdraw, request, () => [], {
    scheduler: clock,
    onRefused: () => [],
    onUnknown: () => [],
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
      .filter(({ type }) => type === moneyLost.type)
      .map(({ payload }) => (payload as ReturnType<typeof moneyLost>['payload']).news)
      .filter(({ name }) => name !== 'searching')
  }
  return {
    clock,
    request,
    answers,
    wait,
    show: (...more: readonly ListedMoney[]) => {
      listed = more
    },
    press: async () => {
      send(withdraw())
      await clock.pass()
    },
  }
}

const OLD = { id: 'old', amount: '1', isSame: true }
const NEW = { id: 'new', amount: '1', isSame: true }
const LATE = { id: 'late', amount: '1', isSame: true }
const OTHER = { id: 'other', amount: '2', isSame: false }

it('finds a request whose answer was lost among what is new', async () => {
  const { press, wait, show } = setUp([OLD])
  await press()
  expect(await wait(5)).toEqual([])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  expect(isOnItsWay('withdrawal', 'ETH')).toBe(false)
  show(NEW, OLD)
  expect(await wait(3)).toEqual([{ name: 'found', found: NEW }])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(false)
})

it('says in the question whether to send more that the last request was found, and leaves it to the user', async () => {
  const { press, wait, show } = setUp()
  await press()
  vi.spyOn(i18next, 't').mockImplementation(((key: string) => key) as never)
  const answer = askToRepeat('withdrawal', 'XBT')
  expect(getCurrentDialog()?.message).toBe('LostMoney.second.message')
  show(NEW)
  await wait(3)
  await vi.waitFor(() => expect(getCurrentDialog()?.message).toBe('LostMoney.second.found'))
  getCurrentDialog()?.press(getCurrentDialog()!.buttons[1]!)
  expect(await answer).toBe(true)
})

it.each([
  ['nothing is new', [OLD], [OLD], { name: 'missing', candidates: [] }],
  ['only another one is new', [OLD], [OTHER, OLD], { name: 'missing', candidates: [OTHER] }],
  ['nobody knows what was there before', new Error(), [OLD, OTHER], { name: 'missing', candidates: [OLD] }],
])('says what can be told when %s', async (_case, before, after, end) => {
  const { press, wait, show } = setUp(before)
  await press()
  show(...after)
  expect(await wait(40)).toEqual([end])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
})

it('still asks once, hours after nothing was found, before more goes out, though nobody looks any more', async () => {
  const { press, wait } = setUp()
  await press()
  await wait(40)
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 5 * 3600 * 1000)
  expect(await setUp([NEW]).wait(40)).toEqual([])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  const answer = askToRepeat('withdrawal', 'XBT')
  getCurrentDialog()?.press(getCurrentDialog()!.buttons[1]!)
  expect(await answer).toBe(true)
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(false)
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
  ['both', [LATE, NEW], { name: 'found', found: LATE }],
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

it('takes no record of an earlier one for it that was accepted without an id', async () => {
  const { press, wait, show, request } = setUp([])
  request.mockResolvedValueOnce({ data: {} })
  await press()
  show(OLD)
  await press()
  expect(await wait(40)).toEqual([{ name: 'missing', candidates: [] }])
  show(NEW, OLD)
  expect((await wait(10)).at(-1)).toEqual({ name: 'found', found: NEW })
})

it.each([
  ['named by its answer', () => Promise.resolve({ data: { result: { reference_id: 'new' } } })],
  ['accepted without an id', () => Promise.resolve({ data: {} })],
  ['found', () => Promise.reject(new TypeError('offline'))],
])('takes no record for it, an hour after the next one was %s', async (_case, answer) => {
  const { press, wait, show, request } = setUp()
  await press()
  request.mockImplementationOnce(answer)
  await press()
  show(NEW)
  await wait(3)
  signIn('maya')
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3600 * 1000)
  expect((await setUp([NEW]).wait(40)).map(({ name }) => name)).toEqual(['missing'])
})

it('looks for nothing that was never sent', async () => {
  const { press, answers, request } = setUp()
  request.mockImplementation(async () => failUnsent(new Error('No token')))
  await press()
  expect(answers.map(({ type }) => type)).not.toContain(moneyLost.type)
})

it('goes on looking once its page was loaded anew, asks before more goes out, and tells the end once', async () => {
  const first = setUp([OLD])
  await first.press()
  // The page is gone with all that it knew.
  changeSession()
  const second = setUp([NEW, OLD])
  const third = setUp([NEW, OLD])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  expect(await second.wait(6)).toEqual([{ name: 'found', found: NEW }])
  expect(await third.wait(6)).toEqual([])
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(false)
})

it('goes on looking, and asks before more goes out, once its user has signed in again, and tells nobody else', async () => {
  const { press, wait, show } = setUp([OLD])
  await press()
  signIn('noah')
  show(NEW, OLD)
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(false)
  expect(await wait(40)).toEqual([])
  // Who is back, or not, shows only later.
  signIn()
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  expect(await wait(40)).toEqual([])
  moneyUser$.next('maya')
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  expect(await wait(6)).toEqual([{ name: 'found', found: NEW }])
})

it('asks about what went out before its user was known, whoever signs in next', async () => {
  signIn()
  await setUp().press()
  moneyUser$.next('maya')
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
  signOut()
  // What is forgotten at a sign-out goes right after it.
  await new Promise(resolve => void setTimeout(resolve))
  signIn('maya')
  expect(isOnItsWay('withdrawal', 'XBT')).toBe(true)
})

it('keeps nothing of a user who has signed out when the exchange has answered', async () => {
  const { press, request } = setUp()
  request.mockResolvedValueOnce({ data: {} })
  await press()
  expect(syncStorageService.getString('sentMoney')).toContain('XBT')
  signOut()
  await vi.waitFor(() => expect(syncStorageService.getString('sentMoney')).toBeUndefined())
})

/** What becomes of a request: the exchange has it or not, and its answer comes with an id, without one, or never. */
const FATES = [
  { isMade: true, answer: 'id' },
  { isMade: true, answer: 'none' },
  { isMade: true, answer: 'lost' },
  { isMade: false, answer: 'lost' },
] as const

it.each([200, 800, 8000])(
  'mistakes none of many equal ones for another at %i ms an answer, however late the lists are',
  async latency => {
    for (let run = 0; run < 64; run++) {
      syncStorageService.delete('sentMoney')
      const { press, request, wait, show, clock } = setUp()
      const fates = [run % 4, (run >> 2) % 4, run >> 4].map(fate => FATES[fate]!)
      const made: ListedMoney[] = []
      const later = (act: () => void, milliseconds: number) => void clock.schedule(act, milliseconds)
      for (const [index, { isMade, answer }] of fates.entries()) {
        request.mockImplementationOnce(
          () =>
            new Promise((resolve, reject) => {
              const record = { id: `${run} ${index}`, amount: '1', isSame: true }
              const list = () => {
                made.unshift(record)
                show(...made)
              }
              if (isMade) later(list, latency / 2 + (run % 5) * 5000)
              const reference_id = answer === 'id' ? record.id : undefined
              later(
                () =>
                  answer === 'lost'
                    ? reject(new TypeError('lost'))
                    : resolve({ data: { result: { reference_id } } }),
                latency,
              )
            }),
        )
        await press()
        await wait(latency / 1000 + 3)
      }
      const ends = await wait(90)
      const lost = fates.filter(({ isMade, answer }) => isMade && answer === 'lost')
      expect([fates, ends.filter(({ name }) => name === 'found').length]).toEqual([fates, lost.length])
    }
  },
)
