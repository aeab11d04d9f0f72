import { expect, it, vi } from 'vitest'
import { canBeSentAhead } from './sendAhead'

it('gives the answer of a request sent ahead to the first call that asks the same', async () => {
  let sent = 0
  const load = canBeSentAhead(vi.fn(async ({ id }: { id: string }) => `${id}${++sent}`))
  load.sendAhead({ id: 'a' })
  expect(await load({ id: 'b' })).toBe('b2')
  expect(await load({ id: 'a' })).toBe('a1')
  expect(await load({ id: 'a' })).toBe('a3')
})

it('lets whoever asks for the answer hear that the request failed', async () => {
  const load = canBeSentAhead(
    vi.fn(async (_id: string) => 'there').mockRejectedValueOnce(new Error('offline')),
  )
  load.sendAhead('a')
  await expect(load('a')).rejects.toThrow('offline')
  expect(await load('a')).toBe('there')
})
