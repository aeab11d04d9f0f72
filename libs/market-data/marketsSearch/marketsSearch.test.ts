import { expect, it } from 'vitest'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { signOut } from '@veltra/framework/signOut'
import { startStore } from '@veltra/testing/startStore'
import { setPairs } from '../assets/actions'
import { requestRecentSearchMarketsUpdate } from './actions'
import { marketsSearchEffects } from './effects'
import { recentSearchMarketsSelector } from './reducer'

it('lists the markets opened last, each once, without those that are gone', () => {
  const { store } = startStore(marketsSearchEffects)
  const list = (...names: string[]) =>
    store.dispatch(
      setPairs(
        names.map(name => ({ name }) as AssetPair),
        'currency',
      ),
    )
  const open = (market: string) => {
    store.dispatch(requestRecentSearchMarketsUpdate(market, 3))
    return recentSearchMarketsSelector(store.getState()).join(' ')
  }
  list('A', 'B', 'C')
  expect(['A', 'B', 'C', 'B', 'NEW'].map(open)).toEqual(['A', 'B A', 'C B A', 'B C A', 'NEW B C'])
  list('A', 'C')
  expect(open('A')).toBe('A C')
  store.dispatch(signOut('Valid'))
  expect(recentSearchMarketsSelector(store.getState())).toEqual([])
})
