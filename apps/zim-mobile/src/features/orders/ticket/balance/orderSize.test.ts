import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { storeTradeBalance } from '@veltra/api/apiSlice/actions/tradeBalances'
import type { TradeBalance } from '@veltra/api/operations/tradingRecords'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { TickersService } from '@veltra/market-data/tickers/TickersService'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { setLeverage, setOrderType, setPrice, setTotal, setTradeType } from '@veltra/order-form/draft/actions'
import { startOrderForm } from '@veltra/orders/testing'
import '../../../../testing'
import { orderPercentageSelector } from './orderMaximum'
import { getOrderSize } from './orderSize'

const holding = (asset: string, balance: string) => ({ [asset]: { asset, balance, has_history: true } })
const BALANCES = BalancesActions.store(holding('USD', '1000'), holding('XBT', '0.3'))
const MARGIN = [
  storeTradeBalance({ free_margin: '100' } as TradeBalance, 'USD'),
  setLeverage('XBTUSD', 5),
  setPrice('XBTUSD', new NumberValue(20)),
]
const SHORT = storeBundledPositions({
  XBTUSD: { type: 'sell', volume: '3', volume_closed: '1' } as OpenPosition,
})
const at = (price: string) => setPrice('XBTUSD', new NumberValue(price))

it.each<[name: string, percent: number, actions: Action[], amount?: string, total?: string]>([
  ['a buy by what it costs', 25, [BALANCES, at('20000')], '0.0125', '250'],
  ['a sell by the coins', 33, [BALANCES, setTradeType('XBTUSD', 'sell'), at('3')], '0.099', '0.297'],
  ['a buy with margin by what it costs', 100, MARGIN, '24.5', '490'],
  [
    'nothing with margin where more is lost than left',
    50,
    [...MARGIN, storeTradeBalance({ free_margin: '-100' } as TradeBalance, 'USD')],
    '0',
    '0',
  ],
  ['an order against a position by the position', 50, [...MARGIN, SHORT], '1', '20'],
  ['an order without a price as far as it can', 10, [BALANCES], undefined, '100'],
  [
    'nothing while a balance is missing',
    100,
    [BalancesActions.store(holding('USD', '9'), {}), at('3')],
    '0',
    '0',
  ],
  [
    'a trailing stop by the price that it may come to',
    100,
    [BALANCES, setOrderType('XBTUSD', 'trailing-stop'), at('1000')],
    '0.95238095',
    '1000',
  ],
])('sizes %s', (_name, percent, actions, amount, total) => {
  const size = getOrderSize(startOrderForm(actions).getState(), percent)
  expect([size.amount?.toString(), size.total?.toString()]).toEqual([amount, total])
})

it.each([
  ['509', 50],
  ['999.9999', 100],
  ['1001', 100],
  ['5000', 101],
])('a buy for %s of 1000 dollars is at %d per cent', (total, percentage) => {
  const { getState } = startOrderForm([BALANCES, at('20000'), setTotal('XBTUSD', new NumberValue(total))])
  expect(orderPercentageSelector(getState())).toBe(percentage)
})

it('sizes a sell with margin by the coins that the free margin is worth at the market’s price', () => {
  const getTicker = vi.spyOn(TickersService.prototype, 'getTicker').mockReturnValue({ price: 20 } as Ticker)
  const { getState } = startOrderForm([...MARGIN, setTradeType('XBTUSD', 'sell')])
  expect(getOrderSize(getState(), 100).amount?.toString()).toBe('9.8')
  getTicker.mockRestore()
})
