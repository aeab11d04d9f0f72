import { expect, it } from 'vitest'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { toOpenPositionItem } from './toOpenPositionItem'

it.each([
  ['165.65%', '+165.65%'],
  ['0.05%', '+0.05%'],
  ['+1.22%', '+1.22%'],
  ['0.00%', '0.00%'],
  ['-0.12%', '-0.12%'],
])('shows a result of %s as %s', (profitAndLoss, text) => {
  expect(toOpenPositionItem({ profitAndLoss } as OpenPosition).profitAndLoss).toBe(text)
})
