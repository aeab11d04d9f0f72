import { act } from '@testing-library/react'
import { BehaviorSubject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { setQuote } from '@veltra/app-shared/appShared'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../testing'
import { FuturesListHeader } from './components/FuturesListHeader'

vi.mock('@veltra/futures/balances/service', () => ({
  futuresBalancesService: {
    balancesSocket: new BehaviorSubject({ flex_futures: { collateral_value: 1000 } }),
  },
}))

it('never takes figures in one currency for amounts in the next', () => {
  const getPrice = vi.fn((): number | null => 1)
  const conversionFunctions = {
    loaded: true,
    getConvertedPriceToAppCurrency: getPrice,
    getConvertedPriceToUsd: getPrice,
  }
  const Header = () => (
    <FuturesListHeader figure={{ hasFailed: false }} conversionFunctions={conversionFunctions} />
  )
  const { container, store } = renderScreen(Header, ...MARKETS)
  expect(container.textContent).toContain('Collateral value$1,000.00 USD')
  getPrice.mockReturnValue(null)
  act(() => void store.dispatch(setQuote('EUR')))
  expect(container.textContent).not.toContain('1,000')
})
