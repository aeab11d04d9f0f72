import { fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '@veltra/testing/renderScreen'
import { MARKETS } from '../testing'
import { OpenOrderItem, type OpenOrderItemProps } from './OpenOrderItem'
import { OrdersHistoryItem, type OrdersHistoryItemProps } from './OrdersHistoryItem'
import { PositionHistoryItem } from './PositionHistoryItem'
import { TransactionDetailSummary, type TransactionDetailSummaryProps } from './TransactionDetailSummary'

const PAIR = { base: 'XBT', quote: 'USD' }
const textOf = (testID: string) => screen.getByTestId(testID).textContent

const CLOSED: OrdersHistoryItemProps = {
  ...PAIR,
  orderId: 'A',
  orderType: 'limit',
  side: 'buy',
  size: 0.5,
  price: 50_000,
  price2: 49_000,
  averagePrice: 48_000,
  percentFill: 40,
  status: 'canceled',
  closedTime: new Date(2020, 4, 17),
  flags: { volumeInQuoteCurrency: false } as OrdersHistoryItemProps['flags'],
  isTriggered: false,
  leverage: '',
  volumeExecuted: 1.9604,
}

it.each<[what: string, order: Partial<OrdersHistoryItemProps>, price: string]>([
  ['a limit order that was filled in part', {}, '$50,000.0'],
  ['a filled order', { percentFill: 100 }, '$48,000.0'],
  ['a market order that paid nothing', { orderType: 'market', averagePrice: null }, '$0.0'],
  ['a stop limit order that never triggered', { orderType: 'stop-loss-limit' }, '$50,000.0'],
  ['a triggered stop limit order', { orderType: 'stop-loss-limit', isTriggered: true }, '$49,000.0'],
])('shows the price of %s', (_what, order, price) => {
  renderScreen(() => <OrdersHistoryItem {...CLOSED} {...order} />, ...MARKETS)
  expect(textOf('BTCUSDorderPrice')).toBe(`@ ${price} USD`)
})

it('tells what was bought for a sum of money, and opens the order', () => {
  const flags = { ...CLOSED.flags, volumeInQuoteCurrency: true }
  renderScreen(() => <OrdersHistoryItem {...CLOSED} size={900} flags={flags} />, ...MARKETS)
  // All of it, also where prices have fewer decimals.
  expect(textOf('BTCUSDamount')).toBe('1.9604 BTC')
  expect(screen.getByText('Partially filled')).toBeTruthy()
  expect(textOf('BTCUSDorderDate')).toBe('May 17, 2020')
  fireEvent.click(screen.getByTestId('BTCUSDlabel'))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.HistoricalOrderDetailModal,
    params: { orderId: 'A' },
  })
})

const OPEN: OpenOrderItemProps = {
  orderId: 'A',
  pair: 'XBT/USD',
  side: 'sell',
  type: 'stop-loss-limit',
  price: '50000',
  price2: '49000',
  size: '0.5',
  leverage: '5:1',
  percentFill: 12.5,
}

it.each<[what: string, order: Partial<OpenOrderItemProps>, price: string]>([
  ['the trigger price first', {}, '@ stop limit $50,000.0 USD'],
  ['then the limit price', { triggered: true }, '@ stop limit $49,000.0 USD'],
  ['no price of a trailing stop without one', { type: 'trailing-stop', price: 0 }, '@ trailing '],
  ['a distance in per cent', { type: 'trailing-stop', price: 2, unit: 'percent' }, '@ trailing 2 %'],
  ['a limit price without its type', { type: 'limit' }, '@ $50,000.0 USD'],
])('shows %s of an open order', (_what, order, price) => {
  renderScreen(() => <OpenOrderItem {...OPEN} {...order} />, ...MARKETS)
  expect(textOf('BTCUSDorderPrice')).toBe(price)
  expect(screen.getByText('5x')).toBeTruthy()
  expect(screen.getByText('+12.50%')).toBeTruthy()
})

it('tells no distance to the market of an order without a price', () => {
  const order = { type: 'trailing-stop', price: 0, price2: null, percentFill: undefined }
  renderScreen(() => <OpenOrderItem {...OPEN} {...order} />, ...MARKETS)
  expect(screen.getByText('-')).toBeTruthy()
})

it('leads nowhere from an order that is not placed yet', () => {
  renderScreen(() => <OpenOrderItem {...OPEN} orderId={undefined} percentFill={null} />, ...MARKETS)
  fireEvent.click(screen.getByTestId('BTCUSDlabel'))
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  expect(screen.queryByText(/\d%/)).toBeNull()
})

it.each([
  ['-12.5', '250', '-$12.50 USD', '-5.00%'],
  ['25.04502', '250', '+$25.04 USD', '+10.02%'],
  ['3', '0', '+$3.00 USD', undefined],
  [undefined, undefined, undefined, undefined],
])('tells what a position with a net of %s on %s came to', (net, cost, value, percentage) => {
  const position = { ...PAIR, price: '50000', time: 1, side: 'buy', volume: '1', transactionId: 'P' } as const
  const assets = [{ asset: 'XBT' }, { asset: 'USD', display_decimals: 2, decimals: 4 }] as Asset[]
  renderScreen(
    () => <PositionHistoryItem {...position} net={net} cost={cost} />,
    ...MARKETS,
    setAssets(assets, 'currency'),
  )
  expect(screen.queryByText(/^[+-]\$/)?.textContent).toBe(value)
  expect(textOf('BTCUSDorderPrice')).toBe('@ $50,000.0 USD')
  expect(screen.queryByText(/^[+-][\d.]+%$/)?.textContent).toBe(percentage)
})

it.each<[summary: Partial<TransactionDetailSummaryProps>, ...texts: string[]]>([
  [{ type: 'limit', side: 'buy', price: 50_000 }, 'Limit buy', 'Limit price $50,000.0 USD'],
  [{ type: 'limit', side: 'sell', price: 1, leverage: '5:1' }, 'Limit sell @ 5x', '5x'],
  [
    { type: 'stop-loss-limit', side: 'sell', price: 49_000, triggerPrice: 50_000 },
    'Triggers at $50,000.0 USD, limit price $49,000.0 USD',
  ],
  [{ type: 'stop-loss-limit', side: 'sell', price: 49_000, isTraded: true }, 'At $49,000.0 USD'],
  [{ type: 'limit', side: 'sell', price: 49_000, isTraded: true }, 'Limit sell', 'At $49,000.0 USD'],
  [{ type: 'stop-loss-limit', price: 49_000, isOpenTransaction: true }, 'Limit price $49,000.0 USD'],
  [
    { type: 'trailing-stop', price: 1, trailingMaxDeviation: 2, trailingUnit: 'percent' },
    'Follows the market price at a distance of 2%',
  ],
  [{ type: 'market', orderTitle: 'Settled' }, 'Settled'],
])('sums up %j', (summary, ...texts) => {
  renderScreen(() => <TransactionDetailSummary {...PAIR} size="0.5" {...summary} />, ...MARKETS)
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy()
})
