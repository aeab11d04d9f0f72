import { expect, it } from 'vitest'
import { markLoadingDone, markLoadingFailed } from '@veltra/framework/loading'
import { loadPairs } from '@veltra/market-data/assets/actions'
import { fetchFuturesInstruments, storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { useIsMarketUnknown } from '../components/UnknownMarket'

const FUTURES = storeFuturesInstruments(
  ['PF_XBTUSD', 'FF_XBTUSD_200327'].flatMap(symbol => createFuturesSymbol({ symbol }) ?? []),
)
const future = (instrument: string) => ({ baseSymbol: 'NOPE', instrument })

it.each([
  ['a pair that the exchange has', { baseSymbol: 'XBT' }, MARKETS, 'known'],
  ['one that it has not', { baseSymbol: 'NOPE' }, MARKETS, 'unknown'],
  ['one before the pairs have come', { baseSymbol: 'XBT' }, [], 'known'],
  [
    'one that may be newer than the pairs, which failed to come again',
    { baseSymbol: 'NOPE' },
    [...MARKETS, markLoadingFailed(loadPairs.type)],
    'known',
  ],
  ['a future, whose pair may be no market', future('PF_XBTUSD'), [...MARKETS, FUTURES], 'known'],
  [
    'one before the futures have been stored',
    future('PF_NOPE'),
    [...MARKETS, markLoadingDone(fetchFuturesInstruments.type)],
    'known',
  ],
  ['one that may be newer than the stored futures', future('PF_NOPE'), [FUTURES], 'known'],
  [
    'one that there never was',
    future('PF_NOPE'),
    [FUTURES, markLoadingDone(fetchFuturesInstruments.type)],
    'unknown',
  ],
  ['one that has expired', future('FF_XBTUSD_200327'), [FUTURES], 'unknown'],
])('takes %s for what it is', (_case, params, actions, text) => {
  const Tested = () => (useIsMarketUnknown() ? 'unknown' : 'known')
  renderScreen({ screen: Tested, params: { quoteSymbol: 'USD', ...params } }, ...actions)
  expect(document.body.textContent).toBe(text)
})
