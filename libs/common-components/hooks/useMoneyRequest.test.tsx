import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { MoneyEnd, Tell } from '@veltra/api/createMoneyEpic'
import { createAction } from '@veltra/framework/createAction'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useMoneyRequest } from './useMoneyRequest'

const send = createAction('SEND_MONEY', (tell: Tell) => ({ tell }))
const END: MoneyEnd = { name: 'accepted', result: 'sent' }

const start = () => {
  const { wrapper, dispatched } = setUpApp()
  const [tellElsewhere, tellScreen] = [vi.fn(), vi.fn()]
  const { result, unmount } = renderHook(() => useMoneyRequest(tellElsewhere), { wrapper })
  void result.current(send).then(tellScreen)
  const answer = async () => {
    const action = dispatched.find(({ type }) => type === send.type) as ReturnType<typeof send>
    action.payload.tell(END)
    await Promise.resolve()
  }
  return { answer, unmount, tellElsewhere, tellScreen }
}

it('gives the end to the screen that has sent the money', async () => {
  const { answer, tellElsewhere, tellScreen } = start()
  await answer()
  expect(tellScreen).toHaveBeenCalledExactlyOnceWith(END)
  expect(tellElsewhere).not.toHaveBeenCalled()
})

it('tells who has left that screen meanwhile', async () => {
  const { answer, unmount, tellElsewhere, tellScreen } = start()
  unmount()
  await answer()
  expect(tellElsewhere).toHaveBeenCalledExactlyOnceWith(END)
  expect(tellScreen).not.toHaveBeenCalled()
})
