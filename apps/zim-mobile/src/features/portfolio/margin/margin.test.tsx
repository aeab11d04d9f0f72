import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { BalancesActions, ErrorActions, TradeBalancesActions } from '@veltra/api/apiSlice'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import type { OpenPosition, OpenPositions } from '@veltra/market-data/openPositions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { MARKETS } from '@veltra/orders/testing'
import {
  clearAllLedgerEntries,
  fetchLedgerEntries,
  setLedgerTypeFilter,
} from '@veltra/portfolio/ledger/actions'
import { renderScreen } from '../../../testing'
import { getCollateralAssets } from './collateral'
import { PortfolioMarginBreakdown } from './components/PortfolioMarginBreakdown'
import { OpenPositionsScreen } from './screens/OpenPositionsScreen'
import { PortfolioMargin } from './screens/PortfolioMargin'

it('counts of each asset what secures margin, the most first, and nothing without a price', () => {
  const holdings = [
    { assetId: 'XMR', collateralValue: 0.8, balance: 3 },
    { assetId: 'USD', collateralValue: 1, balance: 50 },
    { assetId: 'XBT', collateralValue: 0.5, balance: 2 },
  ]
  const prices: Record<string, number> = { USD: 1, XBT: 100 }
  expect(getCollateralAssets(holdings, asset => prices[asset] ?? null)).toEqual([
    { assetId: 'XBT', collateralValue: 0.5, price: 100 },
    { assetId: 'USD', collateralValue: 1, price: 50 },
    { assetId: 'XMR', collateralValue: 0.8, price: 0 },
  ])
})

const open = (count: number) =>
  storeBundledPositions(
    Object.fromEntries(
      Array.from({ length: count }, (_, index) => {
        const pair = `P${index}`
        const position = { pair, base: 'XBT', quote: 'USD', type: 'buy', volume_open: '1', net: '1' }
        return [pair, { ...position, averagePrice: '1', profitAndLoss: '+1%', leverage: '2' } as OpenPosition]
      }),
    ) as OpenPositions,
  )
const countRows = () => screen.getAllByText('+1%').length

it('shows three positions on the page and leads to the others', async () => {
  const { unmount } = renderScreen(PortfolioMargin, ...MARKETS, open(3))
  await screen.findByText('Open positions')
  expect(countRows()).toBe(3)
  expect(screen.queryByText('Show more')).toBeNull()
  expect(screen.queryByText('Closed positions')).toBeNull()
  unmount()

  const page = renderScreen(PortfolioMargin, ...MARKETS, open(4))
  fireEvent.click(await screen.findByText('Show more'))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.PortfolioOpenPositions))
  expect(countRows()).toBe(3)
  page.unmount()

  renderScreen(OpenPositionsScreen, ...MARKETS, open(4))
  await screen.findByText('Open positions')
  expect(countRows()).toBe(4)
})

it('tells what the collateral is worth also when the margin account fails to load', () => {
  const getPrice = () => 1
  const conversionFunctions = {
    loaded: true,
    getConvertedPriceToAppCurrency: getPrice,
    getConvertedPriceToUsd: getPrice,
  }
  const dollar = { asset: 'USD', decimals: 4, display_decimals: 2, collateral_value: '1' }
  const { container } = renderScreen(
    () => <PortfolioMarginBreakdown conversionFunctions={conversionFunctions} />,
    setAssets([dollar as unknown as Asset], 'currency'),
    BalancesActions.store({ USD: { asset: 'USD', balance: '100', has_history: true } }, {}),
    ErrorActions.setApiError(TradeBalancesActions.fetch.type, new Error('No')),
  )
  expect(container.textContent).toContain('Collateral value$100.00 USDMargin equity-')
})

it('opens the history of margin alone, and again with what it held', async () => {
  const { dispatched, store } = renderScreen(PortfolioMargin, ...MARKETS)
  const [button] = await screen.findAllByText('View history')
  dispatched.length = 0
  fireEvent.click(button!)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.PortfolioHistory))
  expect(dispatched).toEqual(expect.arrayContaining([clearAllLedgerEntries(), setLedgerTypeFilter('margin')]))

  act(() => {
    navigationService.goBack()
    store.dispatch(fetchLedgerEntries({ isPullToRefresh: true, params: { type: 'margin' } }))
  })
  await waitFor(() => expect(getCurrentRoute()?.name).not.toBe(Routes.PortfolioHistory))
  dispatched.length = 0
  fireEvent.click(button!)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.PortfolioHistory))
  expect(dispatched).not.toContainEqual(clearAllLedgerEntries())
})
