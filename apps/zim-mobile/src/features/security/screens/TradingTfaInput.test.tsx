import { act, fireEvent, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { storeUsedTFACode } from '@veltra/authentication/zimAuth'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { renderScreen } from '../../../testing'
import { TradingTfaInput } from './TradingTfaInput'

const heard: string[] = []
beforeEach(() => {
  heard.length = 0
  const subscriptions = [
    tradingTfaService.codeSubject.subscribe(code => heard.push(code)),
    tradingTfaService.cancelSubject.subscribe(() => heard.push('cancelled')),
  ]
  return () => subscriptions.forEach(subscription => subscription.unsubscribe())
})
afterEach(() => vi.useRealTimers())

const open = () =>
  renderScreen(
    {
      screen: TradingTfaInput,
      name: Routes.TradingTfaInput,
      params: { method: 'google_auth_totp', action: 'trade' },
    },
    storeUsedTFACode({ code: '111111', action: 'trade' }),
  )
const type = (value: string) => fireEvent.change(screen.getByLabelText('Code'), { target: { value } })

it('hands over a fresh and complete code, once, and tells why not a used one', () => {
  const { store, unmount } = open()
  // The first press that sends a code takes the prompt away.
  const button = screen.getByText('Continue')
  const submit = () => fireEvent.click(button)
  const isUsedCodeTold = ['11111', '111111', '222 222'].map(code => {
    type(code)
    const isTold = !!screen.queryByText(/used this code already/)
    submit()
    return isTold
  })
  expect(isUsedCodeTold).toEqual([false, true, false])
  // It is used from now on, and the prompt still there for a moment.
  act(() => void store.dispatch(storeUsedTFACode({ code: '222222', action: 'trade' })))
  expect(screen.queryByText(/used this code already/)).toBeNull()
  submit()
  unmount()
  expect(heard).toEqual(['222222'])
})

it('begins the next code with what is typed after a used one', () => {
  open()
  type('111111')
  type('1111112')
  expect(screen.getByLabelText('Code')).toHaveProperty('value', '2')
})

it('tells that no code will come, however the user leaves, also in the middle of a paste', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('navigator', { ...navigator, clipboard: { readText: async () => '333 333' } })
  const { unmount } = open()
  await act(async () => void fireEvent.click(screen.getByText('Paste')))
  // The screen stays for as long as it takes to move away.
  act(() => navigationService.navigate(Routes.Markets))
  await vi.advanceTimersByTimeAsync(1000)
  expect(heard).toEqual([])
  unmount()
  vi.unstubAllGlobals()
  expect(heard).toEqual(['cancelled'])
})
