import { act, fireEvent, renderHook, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setLoggingIn } from '@veltra/authentication/auth'
import { Routes } from '@veltra/navigation/Routes'
import * as clipboard from '@veltra/platform/clipboard'
import { emitTfaComplete, useOnTfaCancel, useOnTfaComplete } from '@veltra/security/two-factor/tfaEvents'
import { renderScreen } from '../../../testing'
import { TfaInput } from './TfaInput'

it.each([
  { isChecked: false, cancellations: 1 },
  { isChecked: true, cancellations: 0 },
])('takes an answer back when the user goes back before it is checked: $isChecked', setting => {
  const onCancel = vi.fn()
  renderHook(() => useOnTfaCancel(onCancel))
  const { store, unmount } = renderScreen(
    { screen: TfaInput, name: Routes.TfaInput, params: { method: 'google_auth_totp', action: 'main' } },
    setLoggingIn(true),
  )
  act(() => emitTfaComplete('123456'))
  if (setting.isChecked) act(() => void store.dispatch(setLoggingIn(false)))
  unmount()
  expect(onCancel).toHaveBeenCalledTimes(setting.cancellations)
})

it('answers with Enter once there is something to send, and not again while it is being checked', () => {
  const onComplete = vi.fn()
  renderHook(() => useOnTfaComplete(onComplete))
  const { store } = renderScreen({
    screen: TfaInput,
    name: Routes.TfaInput,
    params: { method: 'password', action: 'main' },
  })
  const field = screen.getByLabelText('Second password')
  fireEvent.keyDown(field, { key: 'Enter' })
  fireEvent.change(field, { target: { value: 'lantern' } })
  fireEvent.keyDown(field, { key: 'Enter' })
  act(() => void store.dispatch(setLoggingIn(true)))
  fireEvent.keyDown(field, { key: 'Enter' })
  expect(onComplete.mock.calls).toEqual([['lantern']])
})

it('keeps what was typed when something else than a code is pasted, and answers with a code at once', async () => {
  const onComplete = vi.fn()
  renderHook(() => useOnTfaComplete(onComplete))
  const read = vi.spyOn(clipboard, 'getClipboardText').mockResolvedValue('BTC at 85,000')
  renderScreen({
    screen: TfaInput,
    name: Routes.TfaInput,
    params: { method: 'google_auth_totp', action: 'main' },
  })
  fireEvent.change(screen.getByLabelText('Code'), { target: { value: '123' } })
  const paste = () => act(async () => void fireEvent.click(screen.getByText('Paste')))
  await paste()
  expect(screen.getByDisplayValue('123')).toBeTruthy()
  read.mockResolvedValue('654 321')
  await paste()
  expect(onComplete.mock.calls).toEqual([['654321']])
})
