import { storeAssetPairsInfo } from '@veltra/api/apiSlice/actions/assetPairs'
import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import type { Action } from '@veltra/framework/createAction'
import type { Effect } from '@veltra/framework/effects'
import { setAssets, setPairs } from '@veltra/market-data/assets/actions'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { setOrderFormAssetPairId } from '@veltra/order-form/draft/actions'
import { currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { startStore } from '@veltra/testing/startStore'
import { createOrderValuesEffects } from './form/linkage.effects'
import { orderFormPairEffects } from './form/pair.effects'

const pair = (base_asset: string, quote_asset: string, more: Partial<AssetPair>) =>
  ({
    name: base_asset + quote_asset,
    base_asset,
    quote_asset,
    leverage_buy: [],
    leverage_sell: [],
    ...more,
  }) as AssetPair

/** Bitcoin has an index price and margin; the other coin is worth next to nothing. */
export const MARKETS: readonly Action[] = [
  setAssets(
    ['XBT', 'SHIB', 'USD'].map(asset => ({ asset, virtual: asset !== 'USD' }) as Asset),
    'currency',
  ),
  setPairs(
    [
      pair('XBT', 'USD', {
        lot_decimals: 8,
        pair_decimals: 1,
        leverage_buy: [2, 5, 3],
        leverage_sell: [2],
      }),
      pair('SHIB', 'USD', { lot_decimals: 5, pair_decimals: 8 }),
    ],
    'currency',
  ),
  storeAssetPairsInfo({ 'BTC/USD': { assetPair: 'BTC/USD', hasIndex: true, status: 'online' } }),
]

interface Scene {
  pair?: string
  ticker?: Ticker
  /** Those that run beside the form's own. */
  effects?: readonly Effect[]
}

/** The form of a pair in the real store, after these actions. Its values follow one another as in the app. */
export const startOrderForm = (
  actions: readonly Action[] = [],
  { pair: id = 'XBTUSD', ticker, effects = [] }: Scene = {},
) => {
  const app = startStore([...orderFormPairEffects, ...createOrderValuesEffects(() => ticker), ...effects])
  for (const action of [...MARKETS, setOrderFormAssetPairId(id), ...actions]) app.store.dispatch(action)
  app.dispatched.length = 0
  const { store } = app
  return { ...app, getState: store.getState, getForm: () => currentOrderFormSelector(store.getState()) }
}
