import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { markLoadingFailed } from '@veltra/framework/loading'
import {
  loadActivePriceAlerts,
  loadActivePriceAlertsByAssetPair,
  storeActivePriceAlerts,
  storeActivePriceAlertsByAssetPair,
} from '@veltra/notifications/priceAlerts/actions'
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
