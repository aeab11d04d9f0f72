import { act, render } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, it, vi } from 'vitest'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { setQuote } from '@veltra/app-shared/appShared'
import { STORAGE_KEY_QUOTE_FILTER_ALREADY_SET } from '@veltra/app-shared/storageKeys'
import { showSignedIn } from '@veltra/authentication/signIn.effects'
import type { Action } from '@veltra/framework/createAction'
import { syncStorageService } from '@veltra/framework/storage'
import { setGeorestrictedPairNames, setPairs } from '@veltra/market-data/assets'
import {
  setSpotMarginQuoteCurrencies,
  spotMarginQuoteCurrenciesSelector,
} from '@veltra/market-data/homeFilters'
import { loadDocuments } from '@veltra/onboarding/state/verificationActions'
import { setAccountPreferences } from '@veltra/user-account/actions'
import '../modules'
import { store } from '../store/store'
import { InitApp } from './InitApp'

const start = () =>
  render(<InitApp />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> })

it('loads what belongs to a user also for the one who signs in over another', () => {
  const dispatch = vi.spyOn(store, 'dispatch')
  start()
  for (const user of ['first', 'second']) {
    dispatch.mockClear()
    act(() => showSignedIn({ csrfAuth: user, fdtId: user }).forEach(action => store.dispatch(action)))
    expect(dispatch.mock.calls.filter(([{ type }]) => type === loadDocuments.type)).toHaveLength(1)
  }
})

it.each([
  ['the currency of the account', 'EUR', ['EUR']],
  ['every currency where none is traded for that of the account', 'DOT', []],
])('begins with the markets in %s', (_which, quote, shown) => {
  const pair = {
    name: 'XBTEUR',
    base_asset: 'XBT',
    quote_asset: 'EUR',
    websockets_name: 'XBT/EUR',
  } as AssetPair
  const signedIn = showSignedIn({ csrfAuth: quote, fdtId: quote })
  syncStorageService.delete(STORAGE_KEY_QUOTE_FILTER_ALREADY_SET)
  start()
  const arrive = (...actions: Action[]) => act(() => actions.forEach(action => store.dispatch(action)))
  arrive(setSpotMarginQuoteCurrencies([]), ...signedIn)
  arrive(setQuote(quote), setAccountPreferences({}))
  // The markets may come last.
  arrive(setPairs([pair], 'currency'), setGeorestrictedPairNames([pair.name]))
  expect(spotMarginQuoteCurrenciesSelector(store.getState())).toEqual(shown)
})
