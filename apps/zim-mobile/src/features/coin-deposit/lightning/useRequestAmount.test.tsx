import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setAssets } from '@veltra/market-data/assets/actions'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { setUpApp } from '../../../testing'
import { useRequestAmount } from './useRequestAmount'

vi.mock('@veltra/market-data/conversion/hooks', { spy: true })

const ASSETS = [
  { asset: 'XBT', name: 'Bitcoin', virtual: true, funding_decimals: 8 },
  { asset: 'USD', name: 'Dollar', virtual: false, funding_decimals: 2 },
] as Asset[]
const LIMITS = { minAmount: new NumberValue('0.0000001'), maxAmount: new NumberValue('0.1') }

const open = () => {
  const { wrapper } = setUpApp(setAssets(ASSETS, 'currency'))
  const { result, rerender } = renderHook(() => useRequestAmount(LIMITS), { wrapper })
  return { result, rerender, type: (amount: string) => act(() => result.current.setAmount(amount)) }
}

it('asks for plain decimals within the limits', () => {
  vi.mocked(useAssetValueConvertPrice).mockReturnValue(50_000)
  const { result, type } = open()
  for (const [typed, asked] of [
    ['', undefined],
    ['0.0000001', '0.0000001'],
    ['0.11', undefined],
    ['0.00000001', undefined],
    ['-', undefined],
  ] as const) {
    type(typed)
    expect(result.current.bitcoins).toBe(asked)
  }
})

it('asks for nothing that is counted in a currency without a price', () => {
  vi.mocked(useAssetValueConvertPrice).mockReturnValue(50_000)
  const { result, rerender, type } = open()
  type('0.002')
  act(() => result.current.toggle?.onToggle())
  expect(result.current).toMatchObject({ amount: '100', currentAssetId: 'USD', bitcoins: '0.002' })
  vi.mocked(useAssetValueConvertPrice).mockReturnValue(null)
  rerender()
  expect(result.current.bitcoins).toBeUndefined()
})
