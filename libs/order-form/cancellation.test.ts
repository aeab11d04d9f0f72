/*
 * Runs the canceller against a fake venue whose requests stay open until a test answers them, so
 * that the calls made so far can be counted. Twenty orders against five at once leave fifteen
 * waiting, which both tests rely on.
 */
import { expect, it, vi } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { createCanceller } from './cancellation'

const IDS = Array.from({ length: 20 }, (_none, index) => `O${index}`)

const start = () => {
  const answers: (() => void)[] = []
  const cancel = vi.fn((_orderId: string) => new Promise<void>(resolve => answers.push(resolve)))
  const cancelEach = createCanceller()
  return { cancel, answers, cancelAll: () => cancelEach(IDS, { cancel }) }
}
/**
 * A timer fires after the waiting promise callbacks, so the next request has gone out before it is
 * counted.
 */
const pass = () => new Promise(resolve => setTimeout(resolve))

it('cancels hundreds of orders a few at a time, each once, whoever asks again', async () => {
  const { cancel, answers, cancelAll } = start()
  const ends = Promise.all([cancelAll(), cancelAll()])
  await pass()
  expect(cancel).toHaveBeenCalledTimes(5)
  answers[0]?.()
  await pass()
  expect(cancel).toHaveBeenCalledTimes(6)
  for (let answered = 1; answered < IDS.length; answered++) {
    answers[answered]?.()
    await pass()
  }
  // Both callers get 20 ends each, 40 in all, from only 20 requests.
  expect((await ends).flat()).toHaveLength(2 * IDS.length)
  expect(cancel.mock.calls.flat()).toEqual(IDS)
})

it('cancels nothing more in the name of the next user', async () => {
  const { cancel, answers, cancelAll } = start()
  const ends = expect(cancelAll()).rejects.toThrow()
  await pass()
  changeSession()
  for (const answer of answers) answer()
  await ends
  await pass()
  expect(cancel).toHaveBeenCalledTimes(5)
})
