import { MutationObserver, onlineManager } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { queryClient } from './queryClient'

beforeEach(() => queryClient.mount())
afterEach(() => queryClient.unmount())

it('fails a change made offline at once, and does not send it when the phone is online again', async () => {
  onlineManager.setOnline(false)
  const send = vi.fn<() => Promise<void>>().mockRejectedValue(new Error('Network request failed'))
  const change = new MutationObserver(queryClient, { mutationFn: send })
  await expect(change.mutate()).rejects.toThrow('Network request failed')

  onlineManager.setOnline(true)
  await queryClient.resumePausedMutations()
  expect(send).toHaveBeenCalledOnce()
})
