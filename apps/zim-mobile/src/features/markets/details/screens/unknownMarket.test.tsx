import { expect, it } from 'vitest'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { useIsMarketUnknown } from '../components/UnknownMarket'

it.each([
  ['a pair that the exchange has', { baseSymbol: 'XBT' }, MARKETS, 'known'],
  ['one that it has not', { baseSymbol: 'NOPE' }, MARKETS, 'unknown'],
  ['one before the pairs have come', { baseSymbol: 'XBT' }, [], 'known'],
  ['a future, whose pair may be no market', { baseSymbol: 'NOPE', instrument: 'PF_X' }, MARKETS, 'known'],
])('takes %s for what it is', (_case, params, actions, text) => {
  const Tested = () => (useIsMarketUnknown() ? 'unknown' : 'known')
  renderScreen({ screen: Tested, params: { quoteSymbol: 'USD', ...params } }, ...actions)
  expect(document.body.textContent).toBe(text)
})
