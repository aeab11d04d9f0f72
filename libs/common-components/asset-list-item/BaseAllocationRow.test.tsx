/*
 * Renders the row in a French locale against a mocked price table and compares all its texts,
 * joined by bars, with one expected string. A missing part of that string means that the line must
 * not be drawn at all.
 */
import { expect, it, vi } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setAppLocale } from '@veltra/app-shared/appShared'
import { setAssets } from '@veltra/market-data/assets/actions'
import { renderScreen } from '@veltra/testing/renderScreen'
import { BaseAllocationRow } from '.'

/**
 * NEW is left out on purpose of the cases below: the mock then returns null, as before a first
 * price.
 */
const prices: Record<string, number> = { XBT: 64_250.1, USD: 1, USD_CREDIT: 1, PUSD: 0.5 }
vi.mock('@veltra/market-data/conversion', () => ({
  useAssetValueConvertPrice: (base: string) => prices[base] ?? null,
}))

const ASSETS = [
  { asset: 'XBT', name: 'Bitcoin', decimals: 10, virtual: true },
  { asset: 'NEW', name: 'New coin', decimals: 10, virtual: true },
  { asset: 'PUSD', name: 'Other dollar', decimals: 10, virtual: true },
  { asset: 'USD', name: 'US Dollar', decimals: 4, display_decimals: 2, virtual: false },
]

// The PUSD case guards the comparison with the quote currency: 4 at a price of 0.5 must still show
// 2,00.
it.each([
  ['a coin', 'XBT', 1234.5, 'Bitcoin|1 234,50000000 BTC|79 316 748,45 $ USD'],
  ['no value before the first price', 'NEW', 2, 'New coin|2,00000000 NEW'],
  ['no value of nothing', 'XBT', 0, 'Bitcoin|0,00000000 BTC'],
  ['no value of the quote currency itself', 'USD', 5, 'US Dollar|5,00 $ USD'],
  ['a coin whose code ends like that currency', 'PUSD', 4, 'Other dollar|4,00000000 PUSD|2,00 $ USD'],
])('shows %s', (_, assetId, balance, expected) => {
  const { container } = renderScreen(
    () => <BaseAllocationRow assetId={assetId} balance={balance} />,
    setAppLocale('fr-FR'),
    setAssets(ASSETS as Asset[], 'currency'),
  )
  // React Native for web marks its text elements with `dir=auto`, which gives the texts in drawing
  // order. French number formats use no-break spaces, so each kind of white space becomes a plain
  // one before the comparison.
  const texts = [...container.querySelectorAll('[dir=auto]')].map(text => text.textContent)
  expect(texts.join('|').replace(/\s/g, ' ')).toBe(expected)
})
