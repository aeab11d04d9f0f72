/*
 * Drives the amount toggle the way a form does: the field's state lives outside the hook, and the
 * hook gets the current entry on each render. The price is mocked, while the assets and their
 * decimals come from a real store.
 */
import { act, renderHook } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setAssets } from '@veltra/market-data/assets/actions'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useToggleAssetValue } from './useToggleAssetValue'

vi.mock('@veltra/market-data/conversion/hooks', { spy: true })

/**
 * Six places against two: going to dollars cuts digits, which is what makes the hook remember the
 * exact amount.
 */
const ASSETS = [
  { asset: 'TOK', name: 'Token', virtual: true, funding_decimals: 6 },
  { asset: 'USD', name: 'Dollar', virtual: false, funding_decimals: 2 },
] as Asset[]

const open = (price: number | null) => {
  vi.mocked(useAssetValueConvertPrice).mockReturnValue(price)
  const { wrapper } = setUpApp(setAssets(ASSETS, 'currency'))
  const { result } = renderHook(
    () => {
      const [amount, setAmount] = useState<string | number>('')
      return { amount, setAmount, toggled: useToggleAssetValue({ assetId: 'TOK', amount }) }
    },
    { wrapper },
  )
  const type = (amount: string | number) => act(() => result.current.setAmount(amount))
  const toggle = () => {
    // Both come from the same render, so the amount is converted in the old unit before the unit
    // flips.
    const { setAmount, toggled } = result.current
    act(() => {
      setAmount(toggled.assetToggleAmount)
      toggled.toggleAmountAsset()
    })
    return result.current.amount
  }
  return { result, type, toggle }
}

it('brings back the digits that the other currency has no place for, unless the amount was edited', () => {
  const { result, type, toggle } = open(3)
  type('0.456789')
  // 0.456789 × 3 = 1.370367, cut to two places.
  expect(toggle()).toBe(1.37)
  expect(result.current.toggled).toMatchObject({ currentAssetId: 'USD', otherAssetId: 'TOK' })
  expect(toggle()).toBe(0.456789)
  toggle()
  type('1.38')
  // 1.38 no longer matches the remembered amount's 1.37, so it is divided anew: 1.38 / 3 = 0.46.
  expect(toggle()).toBe(0.46)
})

it('rounds half a unit up, and counts nothing while there is no price', () => {
  expect(open(1).result.current.toggled.getOppositeConvertedValue('1.005')).toBe(1.01)
  const { type, toggle } = open(null)
  type('5')
  expect(toggle()).toBe(0)
  type('5')
  expect(toggle()).toBe(0)
})
