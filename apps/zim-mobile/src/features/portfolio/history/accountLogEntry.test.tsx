import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { renderScreen } from '../../../testing'
import { PortfolioFuturesAccountLogEntryPanel } from './screens/PortfolioFuturesAccountLogEntryPanel'

it.each([
  ['futures trade', 'pf_xbtusd', 'BTC Perp'],
  ['futures trade', 'FF_ETHUSD_250328', 'ETH 28Mar25'],
  ['cross-exchange transfer', null, undefined],
])('tells of a %s on %s the market: %s', (info, contract, market) => {
  const entry = { asset: 'usd', contract, info, date: new Date(0).toISOString() }
  renderScreen({ screen: PortfolioFuturesAccountLogEntryPanel, params: entry })
  expect(screen.queryByText('Market')?.parentElement?.parentElement?.textContent).toBe(
    market && `Market${market}`,
  )
})
