import { act, render, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createFakeFeed } from '../test/createFakeFeed'
import { useTicker, useTickers } from './hooks'
import type { TickerList } from './tickerList'
import { TickersService } from './TickersService'

const screen = vi.hoisted(() => ({ isFocused: true }))
vi.mock('@react-navigation/native', () => ({ useIsFocused: () => screen.isFocused }))

const world = vi.hoisted(() => ({}) as { service: TickersService })
vi.mock('./service', () => ({
  get tickersService() {
    return world.service
  },
}))

let feed: ReturnType<typeof createFakeFeed>

const tick = (symbol: string, last: number, more: object = {}) =>
  act(() => feed.say({ channel: 'ticker', data: [{ symbol, last, ...more }] }))
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))

beforeEach(() => {
  vi.useFakeTimers()
  screen.isFocused = true
  feed = createFakeFeed()
  world.service = new TickersService({
    frontendFeed: feed.feed,
    futuresFeed: createFakeFeed().feed,
    client: {} as never,
  })
})
afterEach(() => void vi.useRealTimers())

const renders: string[] = []
const Row = ({ base }: { base: string }) => {
  const ticker = useTicker(base, 'USD', { subscribeTo: ['price'] })
  const text = `${base} ${ticker?.price ?? '…'}`
  renders.push(text)
  return <p>{text}</p>
}

it('renders a row only for changes of its own price, and at most once per window', () => {
  const { container } = render(['XBT', 'ETH'].map(base => <Row key={base} base={base} />))
  tick('BTC/USD', 1)
  pass(1000)
  renders.length = 0

  tick('BTC/USD', 2)
  for (let price = 3; price < 10; price++) tick('BTC/USD', price)
  tick('BTC/USD', 9, { bid: 8 })
  pass(1000)
  expect(renders).toEqual(['XBT 2', 'XBT 9'])
  expect(container.textContent).toBe('XBT 9ETH …')
})

it('never shows the price of the market that a row held before', () => {
  tick('BTC/USD', 90_000)
  tick('ETH/USD', 3000)
  const { rerender } = render(<Row base="XBT" />)
  renders.length = 0
  rerender(<Row base="ETH" />)
  expect(new Set(renders)).toEqual(new Set(['ETH 3000']))
})

it('subscribes a market only while its screen is focused', () => {
  const { rerender } = render(<Row base="XBT" />)
  pass(50)
  expect(feed.takeSent()).toHaveLength(1)
  screen.isFocused = false
  rerender(<Row base="XBT" />)
  pass(50)
  expect(feed.takeSent()).toEqual([expect.objectContaining({ method: 'unsubscribe' })])
  tick('BTC/USD', 5)
  pass(1000)
  expect(renders.at(-1)).toBe('XBT …')
})

it('counts a list as loaded once each of its markets has a ticker', () => {
  const both: TickerList = [
    ['XBT', 'USD'],
    ['ETH', 'USD'],
  ]
  const { result, rerender } = renderHook(({ list }) => useTickers(list), { initialProps: { list: both } })
  tick('BTC/USD', 1)
  expect(result.current.loaded).toBe(false)
  tick('ETH/USD', 2)
  expect(result.current).toMatchObject({
    loaded: true,
    tickers: { 'BTC/USD': { price: 1 }, 'ETH/USD': { price: 2 } },
  })
  rerender({ list: [] })
  expect(result.current).toEqual({ loaded: true, tickers: {} })
})
