import { act } from '@testing-library/react'
import { BehaviorSubject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import { setQuote } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { MARKETS } from '@veltra/orders/testing'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { FuturesListHeader } from './components/FuturesListHeader'

vi.mock('@veltra/futures/balances/service', () => ({
  futuresBalancesService: {
    balancesSocket: new BehaviorSubject({ flex_futures: { collateral_value: 1000 } }),
  },
}))

const getPrice = vi.fn((): number | null => 1)
const conversionFunctions = {
  loaded: true,
  getConvertedPriceToAppCurrency: getPrice,
  getConvertedPriceToUsd: getPrice,
}
const SIGNED_IN = [...MARKETS, setCsrfAuth('token'), setAuthenticated(true)]

const Header = () => (
  <FuturesListHeader figure={{ hasFailed: false }} conversionFunctions={conversionFunctions} />
)

it('lets nobody wait for figures of an account that they may not have', () => {
  const settings = setAccountSettings({ trade_futures: false } as AccountSettings)
  const { container } = renderScreen(Header, ...SIGNED_IN, settings)
  expect(container.textContent).not.toContain('Margin equity')
})

it('never takes figures in one currency for amounts in the next', () => {
  const { container, store } = renderScreen(Header, ...SIGNED_IN)
  expect(container.textContent).toContain('Collateral value$1,000.00 USD')
  getPrice.mockReturnValue(null)
  act(() => void store.dispatch(setQuote('EUR')))
  expect(container.textContent).not.toContain('1,000')
})
