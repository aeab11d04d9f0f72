import { BehaviorSubject, Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { PortfolioService, type PortfolioFeed } from './PortfolioService'

const recordError = vi.hoisted(() => vi.fn())
vi.mock('@veltra/app-shared/recordError', () => ({ recordError }))

const setUp = () => {
  const socket = new Subject<FeedMessage>()
  const socketSubject = new BehaviorSubject<object | null>({})
  const sent: string[] = []
  const feed: PortfolioFeed = {
    version: 'FRONTEND',
    socket,
    socketSubject,
    send: message => void sent.push((message as { method: string }).method),
  }
  const isEnabled$ = new BehaviorSubject(true)
  const client = { getPortfolioSummary: vi.fn(), getPortfolioDetail: vi.fn() }
  const service = new PortfolioService({ feed, isEnabled$, client: client as never })
  service.setToken('of the user')
  vi.advanceTimersByTime(1000)
  sent.length = 0
  const say = (...values: number[]) =>
    socket.next({
      channel: 'portfolio_summary',
      data: values.map(value => ({ portfolio_value: `${value}` })),
    })
  return { service, client, sent, say, isEnabled$, socketSubject }
}

beforeEach(() => {
  vi.useFakeTimers()
  recordError.mockClear()
})
afterEach(() => void vi.useRealTimers())

it('subscribes the channel while somebody observes, and anew on a new connection', () => {
  const { service, sent, say, socketSubject } = setUp()
  const seen: number[] = []
  const first = service.portfolioSummarySocket.subscribe(summary => seen.push(summary.portfolioValue))
  say(1, 2)
  service.portfolioSummarySocket.subscribe(summary => seen.push(summary.portfolioValue)).unsubscribe()
  expect(seen).toEqual([1, 2, 2])
  expect(sent).toEqual(['subscribe'])

  for (const connection of [null, {}]) {
    vi.advanceTimersByTime(1000)
    socketSubject.next(connection)
  }
  vi.advanceTimersByTime(1000)
  first.unsubscribe()
  expect(sent).toEqual(['subscribe', 'unsubscribe', 'subscribe', 'unsubscribe'])
})

it('subscribes anew with each new token', () => {
  const { service, sent } = setUp()
  service.portfolioSummarySocket.subscribe()
  for (const token of ['of the user', 'next']) {
    vi.advanceTimersByTime(1000)
    service.setToken(token)
  }
  expect(sent).toEqual(['subscribe', 'unsubscribe', 'subscribe'])
})

it('stays subscribed when one screen follows another at once', () => {
  const { service, sent } = setUp()
  const first = service.portfolioSummarySocket.subscribe()
  vi.advanceTimersByTime(1000)
  first.unsubscribe()
  service.portfolioSummarySocket.subscribe()
  vi.advanceTimersByTime(1000)
  expect(sent).toEqual(['subscribe', 'unsubscribe', 'subscribe'])
})

it('shows nothing of one user to the next, neither by the feed nor by a late answer', async () => {
  const { service, client, sent, say } = setUp()
  const seen: number[] = []
  service.portfolioSummarySocket.subscribe(summary => seen.push(summary.portfolioValue))
  say(1)
  let answerRead: (answer: object) => void = () => undefined
  client.getPortfolioSummary.mockReturnValueOnce(new Promise(resolve => (answerRead = resolve)))
  const read = service.fetchAndCachePortfolioSummary()

  changeSession()
  answerRead({ data: { result: { portfolio_value: 1 } } })
  await read
  say(2)
  expect(service.getPortfolioSummaryCache()).toBeNull()
  service.portfolioSummarySocket.subscribe(summary => seen.push(summary.portfolioValue)).unsubscribe()
  expect(seen).toEqual([1])

  service.setToken('of the next')
  vi.advanceTimersByTime(1000)
  say(3)
  expect(seen).toEqual([1, 3])
  expect(sent).toEqual(['subscribe', 'unsubscribe', 'subscribe'])
  client.getPortfolioSummary.mockResolvedValueOnce({ data: { result: { portfolio_value: 3 } } })
  await service.fetchAndCachePortfolioSummary()
  expect(service.getPortfolioSummaryCache()?.portfolioValue).toBe(3)
})

it('tells of each summary in which currency it was reckoned, also when that has changed since', () => {
  const { service, say } = setUp()
  const seen: unknown[] = []
  const look = () => service.portfolioSummarySocket.subscribe(({ currency }) => seen.push(currency))
  service.setCurrency('USD')
  look()
  say(20_000)
  service.setCurrency('XBT')
  look().unsubscribe()
  say(0.2)
  expect(seen).toEqual(['USD', 'USD', 'XBT'])
})

it('asks for the detail only while it knows whose', () => {
  const { service, sent, socketSubject } = setUp()
  const leave = service.subscribePortfolioDetail()
  changeSession()
  expect(sent).toEqual(['subscribe', 'unsubscribe'])
  const leaveNext = service.subscribePortfolioDetail()
  leave()
  expect(sent).toHaveLength(2)
  service.setToken('of the next')
  socketSubject.next(null)
  socketSubject.next({})
  leaveNext()
  expect(sent.slice(2)).toEqual(['subscribe', 'unsubscribe', 'subscribe', 'unsubscribe'])
})

it('tells a read that came to its end from one that the session cut off', async () => {
  const { service, client } = setUp()
  client.getPortfolioSummary.mockReturnValueOnce(new Promise(() => undefined))
  const reads = [service.fetchAndCachePortfolioSummary(), service.fetchAndCachePortfolioSummary()]
  changeSession()
  expect(await Promise.all(reads)).toEqual([false, false])
  client.getPortfolioSummary.mockRejectedValueOnce(new Error('Network request failed'))
  expect(await service.fetchAndCachePortfolioSummary()).toBe(true)
})

const answer = (result?: object, errors: string[] = []) => Promise.resolve({ data: { result, errors } })
const fail = (message: string) => Promise.reject(new Error(message))

it.each<[string, () => Promise<unknown>, { attempts: number; value?: number; recorded?: string }]>([
  ['an answer', () => answer({ portfolio_value: 5 }), { attempts: 1, value: 5 }],
  [
    'an answer with errors',
    () => answer({ portfolio_value: 5 }, ['no']),
    { attempts: 1, value: 5, recorded: '/portfolio/summary returned no data' },
  ],
  ['no result', () => answer(), { attempts: 1, recorded: '/portfolio/summary returned no data' }],
  ['a lost connection', () => fail('Network request failed'), { attempts: 1 }],
  ['any other failure', () => fail('Bad gateway'), { attempts: 4, recorded: 'Bad gateway' }],
])('reads the summary once: %s', async (_name, reply, { attempts, value, recorded }) => {
  const { service, client } = setUp()
  client.getPortfolioSummary.mockImplementation(reply)
  const reads = Promise.all([
    service.fetchAndCachePortfolioSummary(),
    service.fetchAndCachePortfolioSummary(),
  ])
  await vi.advanceTimersByTimeAsync(30_000)
  await reads
  expect(client.getPortfolioSummary).toHaveBeenCalledTimes(attempts)
  expect(service.getPortfolioSummaryCache()?.portfolioValue).toBe(value)
  expect(recordError.mock.calls.map(([error]) => error.message)).toEqual(recorded ? [recorded] : [])
})
