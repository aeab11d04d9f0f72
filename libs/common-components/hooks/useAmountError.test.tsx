import { renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { createStore } from 'redux'
import { expect, it, vi } from 'vitest'
import { getNumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { useAmountError } from './useAmountError'

vi.mock('react-i18next', () => ({
  useTranslation: () => ({
    t: (key: string, values?: object) => JSON.stringify([key.split('.')[1], values]),
  }),
}))

const store = createStore(() => ({
  assets: { assetsByAssetClass: { currency: [{ asset: 'XBT', funding_decimals: 2 }] } },
}))
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>

it.each([
  ['1.234', '1', '100', ['tooManyDecimals', { maxDecimals: 2 }]],
  ['abc', '1', '100', ['invalid', null]],
  ['1.2.3', '1', '100', ['tooManyDecimals', { maxDecimals: 2 }]],
  ['', '1', '100', null],
  ['0.5', '1', '100', ['tooLow', { minNumber: '1', assetId: 'BTC' }]],
  ['0', '1', '100', null],
  ['101', '1', '100', ['tooHigh', { maxNumber: '100', assetId: 'BTC' }]],
  ['5', '5', '5.00', null],
  ['0', '5', '5', ['mustBeEqual', { maxNumber: '5', assetId: 'BTC' }]],
  ['7', 'unknown', '', null],
])('judges %s between %s and %s', (amount, minNumber, maxNumber, expected) => {
  const numFormatter = getNumberFormatter('en-US')
  const judge = (assetId: string) =>
    renderHook(() => useAmountError({ assetId, amount, minNumber, maxNumber, numFormatter }), { wrapper })
      .result.current
  expect(JSON.parse(judge('XBT') ?? 'null')).toEqual(expected)
  expect(judge('NONE')).toBeNull()
})
