import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { TradeBalancesActions } from '@veltra/api/apiSlice'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { TradeBalance } from '@veltra/api/operations/tradingRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { getFuturesMarginLevel } from '@veltra/futures/balances/getFuturesMarginLevel'
import { FuturesBalancesService } from '@veltra/futures/balances/FuturesBalancesService'
import { setHasFuturesAccount } from '@veltra/futures/slice/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { FuturesMarginSummary } from './FuturesMarginSummary'
import { MarginSummary } from './MarginSummary'

it.each([
  [{ equity: '80.01', margin: '100' }, '80.01% Healthy'],
  [{ equity: '80', margin: '100' }, '80.00% Getting low'],
  [{ equity: '40', margin: '100' }, '40.00% Critical'],
  [{ equity: '40', margin: '0' }, '-'],
])('tells the health of a margin account: %j', async (balance, health) => {
  renderScreen(MarginSummary, TradeBalancesActions.storeTradeBalance(balance as TradeBalance, 'USD'))
  const label = await screen.findByText('Margin level')
  expect(label.parentElement?.parentElement?.textContent?.trim()).toBe(`Margin level${health}`)
})

it('never takes a margin account that could not be loaded for an empty one', async () => {
  const { store } = renderScreen(MarginSummary)
  const { type } = TradeBalancesActions.fetch
  const label = await screen.findByText('Leverage')
  const getRow = () => label.parentElement?.parentElement?.textContent?.trim()
  act(() => void store.dispatch(addLoadingAction(type)))
  expect(getRow()).toBe('Leverage')
  act(() => void store.dispatch(removeLoadingAction(type)))
  expect(getRow()).toBe('Leverage-')
  expect(screen.queryByText(/0\.00/)).toBeNull()
})

it('never takes a futures account for an empty one while nothing can be valued', async () => {
  vi.spyOn(FuturesBalancesService.prototype, 'subscribeFuturesSummary').mockImplementation(listener => {
    listener({ availableMargin: 5000, pnl: 20 })
    return () => undefined
  })
  renderScreen(FuturesMarginSummary, setHasFuturesAccount(true))
  await screen.findByText('Available futures margin')
  expect(screen.queryByText(/0\.00/)).toBeNull()
})

it('measures by how much the equity of a futures account exceeds what its positions need', () => {
  expect(getFuturesMarginLevel({ marginEquity: 150, maintenanceMargin: 100 })).toBe(50)
  expect(getFuturesMarginLevel({ marginEquity: 150, maintenanceMargin: 0 })).toBeUndefined()
})

const SIGNED_IN = [setCsrfAuth('token'), setAuthenticated(true)]

it('says nothing while it is unknown whether there is a futures account', async () => {
  renderScreen(FuturesMarginSummary, ...SIGNED_IN)
  await screen.findByText('Available futures margin')
})

it.each([
  ['has no account', [setHasFuturesAccount(false), setFeatureFlags({ futuresEnabled: false })]],
  ['may have none', [...SIGNED_IN, setAccountSettings({ trade_futures: false } as AccountSettings)]],
])('leads who %s to one, or to the reason why not', async (_, actions) => {
  renderScreen(FuturesMarginSummary, ...actions)
  fireEvent.click(await screen.findByRole('button', { name: 'Start trading futures' }))
  expect(getCurrentRoute()?.name).toBe(Routes.FuturesRestrictedPanel)
})
