import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../testing'
import { useGetSpotAllocationSection } from './hooks/useGetSpotAllocationSection'

const NOTHING = 'No assets to show'

const Footer = () => {
  const conversion = { getConvertedPriceToAppCurrency: () => 1, getConvertedPriceToUsd: () => 1 } as never
  return useGetSpotAllocationSection(conversion).footer
}

it.each([
  ['could not be loaded', [BalancesActions.fetchError('Offline')], 'We couldn’t load your assets'],
  ['are empty', [BalancesActions.store({}, {})], NOTHING],
  ['are still loading', [], undefined],
])('tells apart balances that %s', (_, actions, text) => {
  renderScreen(Footer, setCsrfAuth('token'), setAuthenticated(true), ...MARKETS, ...actions)
  if (text) screen.getByText(text)
  else expect(screen.queryByText(NOTHING)).toBeNull()
})
