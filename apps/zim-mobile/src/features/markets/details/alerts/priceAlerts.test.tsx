import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { markLoadingFailed } from '@veltra/framework/loading'
import { tickersService } from '@veltra/market-data/tickers/service'
import {
  loadActivePriceAlerts,
  loadActivePriceAlertsByAssetPair,
  refetchActivePriceAlerts,
  storeActivePriceAlerts,
  storeActivePriceAlertsByAssetPair,
} from '@veltra/notifications/priceAlerts/actions'
import { alertOf } from '@veltra/notifications/priceAlerts/testing'
import { renderScreen } from '../../../../testing'
import { createSectionScreen } from '../testing'
import { PriceAlerts } from './PriceAlerts'

it('never takes alerts that could not be loaded for none', () => {
  const { store, dispatched } = renderScreen(
    { screen: createSectionScreen(PriceAlerts), params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    setAuthenticated(true),
    setCsrfAuth('token'),
  )
  const send = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => actions.forEach(action => void store.dispatch(action)))
  const countLoads = () =>
    dispatched.filter(({ type }) => type === loadActivePriceAlertsByAssetPair.type).length

  send(storeActivePriceAlerts([]), markLoadingFailed(loadActivePriceAlertsByAssetPair.type))
  expect(screen.queryByText('No alerts for this market')).toBeNull()
  expect(countLoads()).toBe(1)
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(countLoads()).toBe(2)

  send(storeActivePriceAlertsByAssetPair('XBT/USD', []), markLoadingFailed(loadActivePriceAlerts.type))
  expect(screen.getByText('No alerts for this market')).toBeTruthy()
})

it('looks again once the price has passed an alert, which may have gone off', () => {
  vi.useFakeTimers()
  const { store, dispatched } = renderScreen(
    { screen: createSectionScreen(PriceAlerts), params: { baseSymbol: 'XBT', quoteSymbol: 'USD' } },
    setAuthenticated(true),
    setCsrfAuth('token'),
  )
  const countLooks = () => dispatched.filter(({ type }) => type === refetchActivePriceAlerts.type).length
  const tick = (price: number) => {
    act(() => tickersService.createSubject('BTC/USD').next({ price }))
    act(() => vi.advanceTimersByTime(20_000))
  }
  act(() => {
    store.dispatch(storeActivePriceAlerts([]))
    store.dispatch(storeActivePriceAlertsByAssetPair('XBT/USD', [alertOf(1, 'BTC/USD', 100)]))
  })
  tick(99)
  expect(countLooks()).toBe(0)
  tick(100)
  expect(countLooks()).toBe(2)
  tick(101)
  expect(countLooks()).toBe(2)
  vi.useRealTimers()
})
