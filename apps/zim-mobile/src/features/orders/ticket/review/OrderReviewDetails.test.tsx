import { act, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getSpotMarginTradingStats } from '@veltra/api/operations/margin'
import { setAppLocale, setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { marginSetUserFlags } from '@veltra/margin/account/actions'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { OrderReviewDetails, type OrderReviewDetailsProps } from './OrderReviewDetails'

vi.mock('@veltra/api/operations/margin', { spy: true })

const ORDER: OrderReviewDetailsProps = {
  base: 'XBT',
  quote: 'USD',
  total: 50,
  price: 100,
  amount: 0.5,
  tradeType: 'buy',
  orderType: 'limit',
  postOnly: false,
  reduceOnly: false,
  ioc: false,
  trigger: null,
  closingCondition: { orderType: null },
  closeTrailingStopDeviationUnit: 'percent',
}
const SMV2 = [
  setFeatureFlags({ isSMv2Enabled: true } as never),
  marginSetUserFlags({ smv2_enabled: true } as never),
]

const readRows = (change: Partial<OrderReviewDetailsProps>, actions: readonly Action[] = []) => {
  renderScreen(() => <OrderReviewDetails {...ORDER} {...change} />, ...MARKETS, ...actions)
  return [...screen.getByTestId('OrderReviewDetails').children].map(row => row.textContent)
}

const fatFingerDetails = { averageEntryPrice: 110, expectedLoss: 5, slippage: 9.09 }
const trailing = { orderType: 'trailing-stop' } as const

it.each<[Partial<OrderReviewDetailsProps>, readonly (string | RegExp)[]]>([
  [{ orderType: 'market' }, [/^Total~\$50/]],
  [{ isOutcomeUnknown: true }, [/^Total~\$50/]],
  [
    { isFatFingerWarning: true, fatFingerDetails },
    [/trade far/, /^Expected price\$110/, /^Expected loss\$5/, 'Expected slippage9.09 %', /^Total/],
  ],
  [
    { orderType: 'market', isFatFingerWarning: true, fatFingerDetails },
    [/trade far/, /^Expected price/, /^Expected loss/, /^Expected slippage/, /^Total~\$55/],
  ],
  [{ ioc: true, postOnly: true }, [/^Total/, 'Post onlyYes', 'Time in forceImmediate or cancel']],
  [
    { ioc: true, postOnly: true, hideAdditionalFields: true, notification: 'Mind this' },
    [/^Total/, 'Mind this'],
  ],
  [{ orderType: 'stop-loss' }, [/^Total/, 'Trigger signalLast price']],
  [{ displayVolume: 0.1, feeEstimation: 0.2 }, [/^Total/, /^Visible quantity.*0.1/, /^Estimated fee≈\$0.2/]],
  [
    { closingCondition: { orderType: 'stop-loss-limit', price: 90, price2: 80 } },
    [/^Total/, 'Conditional closeStop loss limit', 'Stop price90 USD', 'Limit price80 USD'],
  ],
  [
    { closingCondition: trailing, closeTrailingStopMaxDeviation: 2 },
    [/^Total/, 'Conditional closeTrailing stop', 'Trailing offset2 %'],
  ],
  [{ closingCondition: { orderType: 'limit' } }, [/^Total/]],
])('lists what matters of %o', (change, rows) => {
  expect(readRows(change)).toEqual(
    rows.map(row => (typeof row === 'string' ? row : expect.stringMatching(row))),
  )
})

it('writes the prices of a conditional close as they were typed, in the way of the language', () => {
  const closingCondition = { orderType: 'stop-loss-limit', price: 1000.5, price2: 0.00000015 } as const
  const rows = readRows({ closingCondition }, [setAppLocale('de-DE')])
  expect(rows.slice(2)).toEqual(['Stop price1000,5 USD', 'Limit price0,00000015 USD'])
})

it('says whether the order uses the margin of the whole account', () => {
  expect(readRows({}, SMV2)[1]).toBe('MarginOff')
})

it.each<[OrderReviewDetailsProps['orderType'], RegExp]>([
  ['market', /after this order1\.38x$/],
  ['settle-position', /after this order-$/],
])('tells what a %s order makes of the account only where the exchange can say', async (orderType, row) => {
  const result = { proj_leverage: '1.38' }
  vi.mocked(getSpotMarginTradingStats).mockResolvedValue({ data: { result } } as never)
  readRows({ orderType, leverage: 5 }, SMV2)
  await act(() => new Promise(resolve => void setTimeout(resolve, 50)))
  expect(screen.getByText(/after this order/).parentElement?.parentElement?.textContent).toMatch(row)
})

it('asks in plain decimals what an order makes of the account, and tells no more than the answer does', async () => {
  const getStats = vi.mocked(getSpotMarginTradingStats).mockResolvedValue({ data: { result: {} } } as never)
  readRows({ amount: 1e-7, leverage: 5 }, SMV2)
  await act(() => new Promise(resolve => void setTimeout(resolve, 50)))
  expect(getStats.mock.lastCall?.[0].query).toMatchObject({ transaction_qty: '0.0000001' })
  expect(screen.getByTestId('OrderReviewDetails').textContent).toMatch(/after this order-$/)
})

it('never tells what a sent order would do once more', async () => {
  const getStats = vi.mocked(getSpotMarginTradingStats).mockClear()
  readRows({ leverage: 5, isSent: true }, SMV2)
  await act(() => new Promise(resolve => void setTimeout(resolve, 50)))
  expect(getStats).not.toHaveBeenCalled()
})
