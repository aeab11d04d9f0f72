import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import { setAccountSettings } from '@veltra/user-account/actions'
import { setUpApp } from '../../../testing'
import { useStakingTfa } from './hooks/useStakingTfa'

it.each([
  ['the factor of withdrawals', { tfa: { funds: { type: 'totp' } } }, 'Permission denied', ['totp']],
  ['nothing for another refusal', { tfa: { funds: { type: 'totp' } } }, 'No funds', []],
  ['nothing without such a factor', {}, 'Permission denied', []],
])('asks for %s', (_, settings, error, asked) => {
  const { wrapper } = setUpApp(
    setAccountSettings({ ...settings, access_flags: { tfa_funds_withdraw: true } } as AccountSettings),
  )
  const setTfaError = vi.fn()
  const { result } = renderHook(() => useStakingTfa({ error, setTfaError }), { wrapper })
  expect(setTfaError.mock.calls.flat()).toEqual(asked)
  expect(result.current).toMatchObject({ hasTfaForDeposits: true, isLoadingTfaChallenge: false })
})
