import { act } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { loadWithdrawalMethods, setWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { renderScreen } from '../../testing'
import { useFreshFee } from './useFreshFee'

afterEach(() => void vi.useRealTimers())

const holdFee = (fee_token: string) =>
  setWithdrawalMethods({ XBT: [{ name: 'Bitcoin', asset: 'XBT', fee_token }] })

it('has a fee held anew before the exchange lets it go, one of unknown age at once', async () => {
  vi.useFakeTimers()
  const Review = () => {
    const [method] = useParameterizedSelector(withdrawalMethodsSelector, { assetName: 'XBT' })
    useFreshFee('XBT', method?.fee_token)
    return null
  }
  const { store, dispatched } = renderScreen(Review, holdFee('old'))
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  const count = () => dispatched.filter(({ type }) => type === loadWithdrawalMethods.type).length
  await pass(1)
  expect(count()).toBe(1)
  act(() => void store.dispatch(holdFee('new')))
  await pass(4 * 60)
  expect(count()).toBe(1)
  await pass(61)
  expect(count()).toBe(2)
})
