import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createAnalyticsSink } from './analyticsSink'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const setUp = () => {
  const post = vi.fn(async (_address: string, _request: { body: string }) => new Response())
  const sink = createAnalyticsSink({ address: 'http://sandbox', post: post as unknown as typeof fetch })
  const getBatches = () => post.mock.calls.map(([, { body }]) => JSON.parse(body) as unknown)
  return { post, sink, getBatches }
}

it('keeps events until the start is over, then sends them in one batch', async () => {
  const { sink, getBatches } = setUp()
  sink.add({ event: 1 })
  sink.add({ event: 2 })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(getBatches()).toEqual([])
  sink.open()
  expect(getBatches()).toEqual([[{ event: 1 }, { event: 2 }]])
})

it('sends events again, in their order, that did not arrive', async () => {
  const { post, sink, getBatches } = setUp()
  post.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  sink.open()
  sink.add({ event: 1 })
  await vi.advanceTimersByTimeAsync(1_000)
  sink.add({ event: 2 })
  await vi.advanceTimersByTimeAsync(30_000)
  expect(getBatches()).toEqual([[{ event: 1 }], [{ event: 1 }, { event: 2 }]])
})
