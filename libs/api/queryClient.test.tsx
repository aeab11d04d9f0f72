import { setTimeout } from 'node:timers/promises'
import { onlineManager, QueryClientProvider, QueryObserver, useQuery } from '@tanstack/react-query'
import { act, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { queryClient } from './queryClient'

it('forgets the last user, also on a screen that stays open, and in an answer that is late', async () => {
  const answers: ((name: string) => void)[] = []
  const Greeting = () => {
    const queryFn = () => new Promise<string>(resolve => answers.push(resolve))
    const { data = 'Nobody' } = useQuery({ queryKey: ['name'], queryFn })
    return data
  }
  render(
    <QueryClientProvider client={queryClient}>
      <Greeting />
    </QueryClientProvider>,
  )
  await act(async () => answers[0]?.('Ann'))
  await screen.findByText('Ann')
  act(() => void queryClient.refetchQueries())
  await vi.waitFor(() => expect(answers).toHaveLength(2))

  act(changeSession)
  await screen.findByText('Nobody')
  await vi.waitFor(() => expect(answers).toHaveLength(3))
  await act(async () => answers[1]?.('Ann again'))
  expect(screen.queryByText('Nobody')).toBeTruthy()
  await act(async () => answers[2]?.('Bob'))
  await screen.findByText('Bob')
})

it('asks for nothing when the network returns in the background, and for all that is old on the return of the user', async () => {
  const queryFn = vi.fn(async () => 'Ann')
  const stop = new QueryObserver(queryClient, { queryKey: ['name'], queryFn }).subscribe(() => undefined)
  queryClient.mount()
  await vi.waitFor(() => expect(queryClient.getQueryData(['name'])).toBe('Ann'))
  const show = (visibility: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility)
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }))
  }
  show('hidden')
  onlineManager.setOnline(false)
  onlineManager.setOnline(true)
  await setTimeout()
  expect(queryFn).toHaveBeenCalledTimes(1)
  show('visible')
  await vi.waitFor(() => expect(queryFn).toHaveBeenCalledTimes(2))
  stop()
  queryClient.unmount()
})
