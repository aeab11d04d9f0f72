import { expect, it } from 'vitest'
import { getFuturesBreakdown } from './breakdown'
import { getFuturesCollateral } from './collateral'

const PRICES: Record<string, number> = { USD: 0.5, XBT: 100, XDG: 0 }

it('lists collateral by its value, what has no price first, and shares out what is known', () => {
  const quantities = { USD_CREDIT: 100, USD: 0, BTC: 2, DOGE: 7, NEW: 1, ETH: -0 }
  const rows = getFuturesCollateral(quantities, asset => PRICES[asset] ?? null)
  expect(rows.map(({ asset, balanceInQuote, percent }) => [asset, balanceInQuote, percent])).toEqual([
    ['NEW', undefined, undefined],
    ['XBT', 200, 0.8],
    ['USD_CREDIT', 50, 0.2],
    ['XDG', 0, undefined],
  ])
})

it('counts the account in the currency of the user, and its margin level in that of the venue', () => {
  const margin = { pnl: -30, margin_equity: 180.01, maintenance_margin: 100 }
  const isolated = { PF_XBTUSD: { initial_margin: 100, pnl: -30, maintenance_margin: 1 } }
  const figures = getFuturesBreakdown({ ...margin, isolated }, 2, { format: String })
  expect(figures.total).toMatchObject({ pnl: '-60', pnlTone: 'negative', marginLevel: 80.01 })
  expect(figures.cross).toMatchObject({ balance: '0', pnlTone: 'neutral', marginLevel: undefined })
  expect(figures.isolated.PF_XBTUSD).toMatchObject({ marginEquity: '140', maintenanceMargin: '2' })
})
