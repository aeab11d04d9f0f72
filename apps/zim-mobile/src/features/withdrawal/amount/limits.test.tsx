import { act } from '@testing-library/react'
import { expect, it } from 'vitest'
import {
  clearWithdrawalStatus,
  loadWithdrawalMethods,
  loadWithdrawalStatus,
  setWithdrawalLimits,
} from '@veltra/funding/withdrawals/actions'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { WithdrawalAmount } from './WithdrawalAmount'

it('asks again for what may be withdrawn once that was forgotten, as when the user comes back from another app', () => {
  const limits = setWithdrawalLimits('XBT', { limit: { maximum: '1' } })
  const { store, dispatched } = renderScreen(
    { screen: WithdrawalAmount, name: Routes.WithdrawalAmount, params: { assetId: 'XBT' } },
    limits,
  )
  const loads = () => dispatched.filter(({ type }) => type === loadWithdrawalStatus.type)
  expect(loads()).toEqual([loadWithdrawalStatus('XBT', true)])
  act(() => void store.dispatch(clearWithdrawalStatus()))
  expect(loads()).toHaveLength(2)
  act(() => void store.dispatch(limits))
  expect(loads()).toHaveLength(2)
})

it('asks for the fees anew, as the exchange no longer holds to those of the sign-in', () => {
  const { dispatched } = renderScreen({
    screen: WithdrawalAmount,
    name: Routes.WithdrawalAmount,
    params: { assetId: 'XBT' },
  })
  expect(dispatched).toContainEqual(loadWithdrawalMethods('XBT', true))
})
