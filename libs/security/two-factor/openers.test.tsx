/*
 * Checks that the answer to a prompt reaches the right one of several mounted hooks, and that a
 * passkey's challenge is asked for again when it is missing. The tests play the prompt's part:
 * they send codes, errors and cancels through the shared events or the trading service, which all
 * mounted hooks may hear.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import { loadTfaChallenge, setTfaChallenge } from '@veltra/user-account/actions'
import { emitTfaCancel, emitTfaComplete, emitTfaError } from './tfaEvents'
import { tradingTfaService } from './tradingTfaService'
import { usePrepareTfaChallenge } from './usePrepareTfaChallenge'
import { useTfaPrompt } from './useTfaPrompt'
import { useTradingTfa } from './useTradingTfa'

it('gives an answer only to the screen that has opened the prompt last', () => {
  const [withdraw, changeSetting, forget] = [vi.fn(), vi.fn(), vi.fn()]
  const withdrawal = renderHook(() => useTfaPrompt({ onComplete: withdraw, onCancel: forget }))
  const setting = renderHook(() => useTfaPrompt({ onComplete: changeSetting }))

  withdrawal.result.current.begin()
  // The setting opens last and so takes the prompt over from the withdrawal, which is still
  // mounted.
  setting.result.current.begin()
  act(() => emitTfaComplete('111111'))
  act(() => emitTfaCancel())
  // The prompt has been answered and cancelled by now, so this code must reach neither screen.
  act(() => emitTfaComplete('222222'))
  expect(changeSetting.mock.calls).toEqual([['111111']])
  expect(withdraw).not.toHaveBeenCalled()
  expect(forget).not.toHaveBeenCalled()

  // A screen that lost the prompt can take it back by opening it again.
  withdrawal.result.current.begin()
  act(() => emitTfaComplete('333333'))
  expect(withdraw.mock.calls).toEqual([['333333']])
})

it('sends one order for one code, and tells its refusal to the same screen', () => {
  const request = { method: 'google_auth_totp', action: 'trade' } as const
  const open = () => {
    const handlers = { onReceivedCode: vi.fn(), onTfaError: vi.fn(), onTfaCancel: vi.fn() }
    return { ...handlers, hook: renderHook(() => useTradingTfa(handlers)) }
  }
  const ticket = open()
  const confirmation = open()

  ticket.hook.result.current.openTradingTfa(request)
  confirmation.hook.result.current.openTradingTfa(request)
  act(() => tradingTfaService.onValidTfaCode('111111'))
  // Unlike the prompt above, the opener still counts after its code: the order may be refused
  // later, and that has to show on the same screen.
  act(() => tradingTfaService.onTfaError(true))
  act(() => tradingTfaService.onTfaCancel())
  expect(confirmation.onReceivedCode.mock.calls).toEqual([['111111']])
  expect(confirmation.hook.result.current.isError).toBe(true)
  expect(confirmation.onTfaCancel).toHaveBeenCalledOnce()
  for (const handler of [ticket.onReceivedCode, ticket.onTfaError, ticket.onTfaCancel]) {
    expect(handler).not.toHaveBeenCalled()
  }
})

it('asks again for what a passkey signs when there was nothing', () => {
  const { store, dispatched, wrapper } = setUpApp()
  renderHook(() => usePrepareTfaChallenge('webauthn', 'funds'), { wrapper })
  const countLoads = () => dispatched.filter(({ type }) => type === loadTfaChallenge.type).length
  act(() => emitTfaError('Nothing to sign'))
  // Two loads are the first request and the one that this error brings about while no challenge is
  // stored.
  expect(countLoads()).toBe(2)
  act(() => void store.dispatch(setTfaChallenge('funds', { type: 'webauthn' } as never)))
  // With a challenge in the store, the same kind of event means a failed answer, so the count
  // stays at 2.
  act(() => emitTfaError('Another key'))
  expect(countLoads()).toBe(2)
})
