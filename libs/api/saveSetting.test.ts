import { expect, it, vi } from 'vitest'
import { createClock } from '@veltra/testing/runEffect'
import { saveSetting } from './saveSetting'
import { SETTLED_AFTER_MS } from './sentSettings'

const start = (savedAfter: number) => {
  const clock = createClock()
  const begunAt = clock.now()
  const outcome = vi.fn()
  saveSetting({
    send: () => Promise.reject(new Error('Network request failed')),
    isSaved: async () => clock.now() - begunAt >= savedAfter,
    scheduler: clock,
  }).subscribe({ next: () => outcome('saved'), error: () => outcome('lost') })
  return { clock, outcome }
}

it.each([0, 500, SETTLED_AFTER_MS])(
  'finds a change whose answer was lost, though the exchange shows it %d ms later',
  async lag => {
    const { clock, outcome } = start(lag)
    for (let second = 0; second < 5; second += 1) await clock.pass(1000)
    expect(outcome.mock.calls).toEqual([['saved']])
  },
)

it('gives up once the change should long have been there', async () => {
  const { clock, outcome } = start(Infinity)
  for (let second = 0; second < 4; second += 1) await clock.pass(1000)
  expect(outcome).not.toHaveBeenCalled()
  await clock.pass(1000)
  expect(outcome.mock.calls).toEqual([['lost']])
})
