import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { MARKETS } from '@veltra/orders/testing'
import { applySettings } from '@veltra/portfolio/balances/actions'
import { renderScreen } from '../../../testing'
import { useGetSpotAllocationSection } from './hooks/useGetSpotAllocationSection'

const NOTHING = 'No assets to show'

it.each([
  ['could not be loaded', { hasFailed: true }, 'We couldn’t load your assets'],
  ['are empty', { value: 0, hasFailed: false }, NOTHING],
  ['are hidden', { value: 0.01, hasFailed: false }, 'You only have small balances, which are hidden', '0.01'],
  ['are still loading', { hasFailed: false }, undefined],
])('tells apart balances that %s', (_, spot, text, balance = '0') => {
  const conversion = { getConvertedPriceToAppCurrency: () => 1, getConvertedPriceToUsd: () => 1 } as never
  const Footer = () => useGetSpotAllocationSection(spot, conversion).footer
  const balances = BalancesActions.store({}, { USD: { asset: 'USD', balance, has_history: true } })
  renderScreen(Footer, ...MARKETS, balances, applySettings({ showAllAssets: false }))
  if (text) screen.getByText(text)
  else expect(screen.queryByText(NOTHING)).toBeNull()
})
