import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { getNumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { setAssets } from '@veltra/market-data/assets/actions'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useAmountError } from './useAmountError'

const BITCOIN = { asset: 'XBT', funding_decimals: 2 } as Asset

it.each([
  ['1.234', '1', '100', 'Use at most 2 decimals'],
  ['abc', '1', '100', 'Enter a number'],
  ['1.2.3', '1', '100', 'Use at most 2 decimals'],
  ['', '1', '100', null],
  ['0.5', '1', '100', 'The least you can enter is 1 BTC'],
  ['0', '1', '100', null],
  ['101', '1', '100', 'The most you can enter is 100 BTC'],
  ['5', '5', '5.00', null],
  ['0', '5', '5', 'The amount has to be 5 BTC'],
  ['7', 'unknown', '', null],
])('judges %s between %s and %s: %s', (amount, minNumber, maxNumber, expected) => {
  const { wrapper } = setUpApp(setAssets([BITCOIN], 'currency'))
  const numFormatter = getNumberFormatter('en-US')
  const judge = (assetId: string) =>
    renderHook(() => useAmountError({ assetId, amount, minNumber, maxNumber, numFormatter }), { wrapper })
      .result.current
  expect(judge('XBT')).toBe(expected)
  expect(judge('NONE')).toBeNull()
})
