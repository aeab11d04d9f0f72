import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { markLoadingFailed } from '@veltra/framework/loading'
import { futuresPositionService } from '@veltra/futures/positions/service'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import {
  fetchOpenPositions,
  storeBundledPositions,
  storeOpenPositions,
} from '@veltra/margin/positions/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { getCurrentRoute, navigatorRef, resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../testing'
import { OpenPositionScreen } from './screens/OpenPositionScreen'
import { OpenPositionTransactionScreen } from './screens/OpenPositionTransactionScreen'
import { OpenSinglePositionScreen } from './screens/OpenSinglePositionScreen'

const POSITION = {
  pair: 'XBTUSD',
  base: 'XBT',
  quote: 'USD',
  type: 'sell',
  volume: '2',
  volume_closed: '0.5',
  volume_open: '1.5',
  averagePrice: '40000',
  profitAndLoss: '-1%',
  net: '-600',
  cost: '80000',
  cost_open: '60000',
  margin: '12000',
  leverage: '5',
  positions: 2,
} as OpenPosition

const single = (transaction_id: string, time: number, volume_open: string) => ({
  ...POSITION,
  transaction_id,
  time,
  volume_open,
})

const signedIn = [setCsrfAuth('held'), setAuthenticated(true), ...MARKETS]

afterEach(() => futuresPositionService.clear())

const readRow = (label: string) =>
  screen.queryByText(label)?.parentElement?.parentElement?.textContent?.replace(/\s+/g, ' ')

it.each([
  ['Close position', { orderType: 'market', tradeType: 'buy' }],
  ['Settle position', { orderType: 'settle-position', tradeType: 'sell' }],
])('leads from a margin position to the ticket of its market: %s', async (button, order) => {
  const [name, params] = [Routes.OpenSingleBundledPositionDetail, { assetPairId: 'XBTUSD' }]
  const { store } = renderScreen(
    { screen: OpenSinglePositionScreen, name, params },
    ...signedIn,
    storeBundledPositions({ XBTUSD: POSITION }),
  )
  const below = [{ name: Routes.Trades }, { name: Routes.OpenPositionsModal }]
  act(() => resetRoot({ index: 2, routes: [...below, { name, params }] }))
  const target = await screen.findByRole('button', { name: button })
  fireEvent.click(target)
  fireEvent.click(target)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AssetPairDetails))
  expect(getCurrentRoute()?.params).toMatchObject({ baseSymbol: 'XBT', quoteSymbol: 'USD' })
  expect(navigatorRef.getRootState()?.routes).toMatchObject([...below, { name: Routes.AssetPairDetails }])
  expect(currentOrderFormSelector(store.getState())).toMatchObject({
    ...order,
    amount: { value: '1.5' },
    reduceOnly: true,
  })
})

it('says of a position that was closed meanwhile that it is, and leads to its result', async () => {
  const { store } = renderScreen(
    { screen: OpenSinglePositionScreen, params: { assetPairId: 'XBTUSD' } },
    ...signedIn,
    storeBundledPositions({ XBTUSD: POSITION }),
  )
  await screen.findByRole('button', { name: 'Close position' })
  expect(readRow('Status')).toBeUndefined()
  expect(screen.getAllByText(/1%/)).toHaveLength(2)
  act(() => void store.dispatch(storeBundledPositions({})))
  expect(readRow('Status')).toBe('StatusClosed')
  // What it showed last isn't what it has ended with.
  expect(screen.queryByText(/1%/)).toBeNull()
  for (const label of ['Total open quantity', 'Current price']) expect(readRow(label)).toBeUndefined()
  expect(screen.queryByRole('button', { name: /position$/ })).toBeNull()
  fireEvent.click(screen.getByRole('button', { name: 'View position history' }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.HistoryNavigator))
})

it('lists the single positions of a market, newest first, and opens one', async () => {
  renderScreen(
    {
      screen: OpenPositionScreen,
      name: Routes.OpenPositionNavigator,
      params: { screen: Routes.OpenPositionDetails, params: { assetPairId: 'XBTUSD' } },
    },
    ...signedIn,
    storeBundledPositions({ XBTUSD: POSITION }),
    storeOpenPositions({ A: single('A', 1, '0.5'), B: single('B', 2, '1') }),
  )
  await screen.findByText('Total open quantity')
  expect(readRow('Total open quantity')).toContain('1.5')
  expect(readRow('Total cost')).toContain('60,000')
  fireEvent.click(screen.getByRole('tab', { name: 'Trades' }))
  const sizes = await waitFor(() => screen.getAllByText(/^(0\.5|1)(\.?0*)$/))
  expect(sizes.map(({ textContent }) => Number(textContent))).toEqual([1, 0.5])
  fireEvent.click(sizes[0]!)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.OpenSinglePositionDetail))
  expect(getCurrentRoute()?.params).toMatchObject({ transactionId: 'B' })
})

it('says that the single positions are missing, also where those of other markets have loaded before', async () => {
  renderScreen(
    {
      screen: OpenPositionScreen,
      name: Routes.OpenPositionNavigator,
      params: { screen: Routes.OpenPositionDetails, params: { assetPairId: 'XBTUSD' } },
    },
    ...signedIn,
    storeBundledPositions({ XBTUSD: POSITION }),
    storeOpenPositions({ A: { ...single('A', 1, '0.5'), pair: 'ETHUSD' } }),
    markLoadingFailed(fetchOpenPositions.type),
  )
  fireEvent.click(await screen.findByRole('tab', { name: 'Trades' }))
  await screen.findByRole('button', { name: 'Try again' })
})

it('leaves a single position to end with the others of its market', async () => {
  renderScreen(
    { screen: OpenPositionTransactionScreen, params: { transactionId: 'A' } },
    ...signedIn,
    storeOpenPositions({ A: single('A', 1_700_000_000, '0.5') }),
  )
  await screen.findByText('Opened')
  expect(screen.queryByRole('button', { name: 'Close position' })).toBeNull()
})

const FUTURE = {
  ...POSITION,
  instrument: 'PF_XBTUSD',
  leverage: '2.5',
  markPrice: 40_400,
  indexPrice: 40_300,
  liquidation: 60_000,
  markedCost: '60600',
  maintenanceMargin: 1_200,
  unrealizedFunding: 1,
  time: '',
} as unknown as FuturesPosition

it('shows the position of a future with its marks, and lets it be edited', async () => {
  futuresPositionService.positionsSubject$.next({ PF_XBTUSD: FUTURE })
  renderScreen({ screen: OpenPositionTransactionScreen, params: { instrument: 'PF_XBTUSD' } }, ...signedIn)
  await screen.findByText('Mark price')
  expect(readRow('Effective leverage')).toBe('Effective leverage2.50x')
  for (const label of ['Current price', 'Opened', 'Settle position']) {
    expect(screen.queryByText(label)).toBeNull()
  }
  fireEvent.click(screen.getByRole('button', { name: 'Edit' }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.FuturesEditPositionPanel))
})
