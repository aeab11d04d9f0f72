import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../testing'
import { useGetSpotAllocationSection } from './hooks/useGetSpotAllocationSection'

const NOTHING = 'No assets to show'

it.each([
  ['could not be loaded', { hasFailed: true }, 'We couldn’t load your assets'],
  ['are empty', { value: 0, hasFailed: false }, NOTHING],
  ['are still loading', { hasFailed: false }, undefined],
])('tells apart balances that %s', (_, spot, text) => {
  const conversion = { getConvertedPriceToAppCurrency: () => 1, getConvertedPriceToUsd: () => 1 } as never
  const Footer = () => useGetSpotAllocationSection(spot, conversion).footer
  renderScreen(Footer, ...MARKETS)
  if (text) screen.getByText(text)
  else expect(screen.queryByText(NOTHING)).toBeNull()
})
