import { act, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import * as orders from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { ClosedPosition } from '@veltra/margin/history/closedPosition'
import { setPositionsHistory } from '@veltra/margin/history/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { orderHistoryOptions } from '@veltra/orders/closedOrders/orderHistoryQuery'
import type { ClosedOrderWithAssets } from '@veltra/orders/order'
import { MARKETS } from '@veltra/orders/testing'
import { setTradesHistory } from '@veltra/orders/trades/actions'
import type { Trade } from '@veltra/orders/trades/Trade'
import { renderScreen } from '../../../../testing'
import { ClosedOrder } from './components/ClosedOrder'
import { HistoricalOrderDetailModal } from './screens/HistoricalOrderDetailModal'
import { HistoricalPositionDetailModal } from './screens/HistoricalPositionDetailModal'
import { TradeHistoryDetailsScreen } from './screens/TradeHistoryDetailsScreen'

type Rows = Record<string, string | undefined>

const expectRows = (rows: Rows) => {
  for (const [label, value] of Object.entries(rows)) {
    const row = screen.queryByText(label)?.parentElement?.parentElement?.textContent
    if (value) expect(row?.replaceAll(/\s+/g, ' ')).toContain(value)
    else expect(row).toBeUndefined()
  }
}

const ORDER = {
  orderId: 'ORDER',
  base: 'XBT',
  quote: 'USD',
  pair: 'XBT/USD',
  type: 'limit',
  side: 'sell',
  size: 2,
  price: 40_000,
  status: 'closed',
  leverage: '2:1',
  percentFill: 100,
  volumeExecuted: 2,
  averagePrice: 41_000,
  cost: 82_000,
  fee: 8,
  flags: {},
  openedTime: new Date(),
  closedTime: new Date(),
} as ClosedOrderWithAssets

const IN_BASE = { ...ORDER.flags, feeInBaseCurrency: true }
const TRAILING = { type: 'trailing-stop', trailingMaxDeviation: 5, trailingUnit: 'percent' } as const

it.each<[what: string, change: Partial<ClosedOrderWithAssets>, rows: Rows]>([
  ['what a market order has cost', { type: 'market' }, { Price: '$41,000.0 USD', Leverage: '2x' }],
  [
    'the quantity that an order for a sum has bought',
    {
      type: 'market',
      size: 500,
      volumeExecuted: 0.0125,
      flags: { ...ORDER.flags, volumeInQuoteCurrency: true },
    },
    { Quantity: '0.0125 BTC', Total: '$82,000.00 USD' },
  ],
  [
    'what a limit order has paid that was filled in part, and a fee in the coin',
    {
      volumeExecuted: 0.6,
      percentFill: 30,
      cost: 23_994,
      averagePrice: 39_990,
      fee: 0.00004,
      flags: IN_BASE,
    },
    {
      'Limit price': '$40,000.0 USD',
      'Average price': '$39,990.0 USD',
      Total: '$23,994.00 USD',
      Fee: '0.00004 BTC',
    },
  ],
  [
    'the offset of a trailing stop that never set off',
    { ...TRAILING, percentFill: 0, peakOrTroughPrice: 42_000 },
    { Status: 'Canceled', 'Trailing offset': '5 %', 'Peak price': '$42,000.0 USD' },
  ],
  ['the price of one that did', TRAILING, { 'Trailing offset': undefined, 'Stop price': '$40,000.0 USD' }],
])('tells %s', async (_what, change, rows) => {
  renderScreen(() => <ClosedOrder order={{ ...ORDER, ...change }} />, ...MARKETS)
  await screen.findByText('Order ID')
  expectRows(rows)
})

it('keeps showing an order that later ones push off the pages of the history', async () => {
  vi.spyOn(orders, 'getOrderHistory').mockReturnValue(new Promise(() => {}) as never)
  const hold = (transaction_id: string) => {
    const details = { pair: 'BTC/USD', type: 'buy', order_type: 'limit', price: '40000' }
    const closed = [{ transaction_id, close_time: '1000', details } as InternalApiOrder]
    queryClient.setQueryData(orderHistoryOptions.queryKey, { pages: [{ closed }], pageParams: [undefined] })
  }
  renderScreen({ screen: HistoricalOrderDetailModal, params: { orderId: 'LAST' } }, ...MARKETS)
  hold('LAST')
  await screen.findByText('LAST')
  await act(async () => hold('NEW'))
  await act(async () => undefined)
  expect(screen.getByText('LAST')).toBeTruthy()
})

const TRADE = {
  transaction_id: 'TRADE',
  order_transaction_id: 'ORDER',
  base: 'XBT',
  quote: 'USD',
  pair: 'XBT/USD',
  type: 'buy',
  order_type: 'limit',
  price: '40000.5',
  volume: '0.1',
  cost: '4000.05',
  fee: '',
  time: '1700000000',
} as Trade

it.each<[change: Partial<Trade> & { fee_currency?: string }, rows: Rows]>([
  [{}, { Price: '$40,000.5 USD', Leverage: undefined, 'Principal or agent': undefined }],
  [{ leverage: '5' }, { Leverage: '5x' }],
  [{ leverage: 3 }, { Leverage: '3x' }],
  [{ leverage: '0' }, { Leverage: 'None' }],
  [{ fee: '0.00002', fee_currency: 'BTC' }, { Fee: '0.00002 BTC' }],
  [{ order_transaction_id: undefined }, { 'Order ID': '-' }],
])('tells the terms of a trade: %j', async (change, rows) => {
  renderScreen(
    { screen: TradeHistoryDetailsScreen, params: { transactionId: 'TRADE' } },
    ...MARKETS,
    setTradesHistory([{ ...TRADE, ...change }]),
  )
  await screen.findByText('Trade ID')
  expectRows(rows)
})

it('says in Canada on whose behalf a trade was made', async () => {
  renderScreen(
    { screen: TradeHistoryDetailsScreen, params: { transactionId: 'TRADE' } },
    ...MARKETS,
    setFeatureFlags({ canadaRegulatoryEnabled: true }),
    setTradesHistory([TRADE]),
  )
  await screen.findByText('Trade ID')
  expectRows({ 'Principal or agent': 'Agent', 'Account ID': undefined })
})

it('writes the money of a closed position in cents, and never rounds it up', async () => {
  const position = {
    ...TRADE,
    volume: '0.10000000',
    cost: '4000.0512',
    margin: '800.0102',
    fee: '1.6',
    leverage: 5,
    close: { volume: '0.1', cost: '8002.0962', net: '2.04502' },
  } as ClosedPosition
  renderScreen(
    { screen: HistoricalPositionDetailModal, params: { positionId: 'TRADE' } },
    ...MARKETS,
    setAssets([{ asset: 'XBT' }, { asset: 'USD', display_decimals: 2, decimals: 4 }] as Asset[], 'currency'),
    setPositionsHistory([position]),
  )
  await screen.findByText('Position ID')
  expect(screen.queryByText('0.10000000')).toBeNull()
  expectRows({
    'Profit and loss': '+$2.04 USD (+0.03%)',
    'Opening cost': '$4,000.05 USD',
    Leverage: '5x',
    'Closing cost': '$8,002.09 USD',
    'Total cost': '$8,002.09 USD',
    Fee: '$1.60 USD',
  })
})
