/*
 * Runs the list effects and the widget effects in one store, with the device, the native calls and
 * the widget storage replaced, and follows the favourites from the dispatched action to the text
 * that is written.
 */
import { expect, it, vi } from 'vitest'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { startStore } from '@veltra/testing/startStore'
import { setPairs } from '../assets/actions'
import { removeAssetPairBookmark } from './actions'
import { createAssetsCollectionEffects } from './effects'
import { widgetEffects } from './widgets'

/**
 * The mock factories are lifted above the imports, so the object that they share has to be hoisted
 * with them.
 */
const phone = vi.hoisted(() => ({ systemVersion: '14.1', written: [] as string[][], reloads: 0 }))
vi.mock('@veltra/platform/device', () => ({ device: phone }))
vi.mock('@veltra/platform/nativeUtils', () => ({
  nativeUtils: { country: '', reloadAllWidgets: () => (phone.reloads += 1) },
}))
vi.mock('@veltra/platform/widgets', () => ({
  writeWidgetValue: async (...value: string[]) => void phone.written.push(value),
}))

/**
 * Group and key as join() puts them together, with a comma.
 */
const PLACE = 'group.com.veltrazim,bookmarkedAssetPairs'
const PAIR = { name: 'XBTUSD', base_asset: 'XBT', quote_asset: 'USD' } as AssetPair

it('tells the widgets of the favourite pairs, where there are widgets', async () => {
  const { store } = startStore([
    ...createAssetsCollectionEffects({ getAllTickers: () => ({}) }),
    ...widgetEffects,
  ])
  store.dispatch(setPairs([PAIR], 'currency'))
  store.dispatch(setAssetPairsBookmark({ spot: ['XBTUSD'], futures: ['PF_XBTUSD'] }))
  // Two reloads: one for the pairs, one for the favourites.
  await vi.waitFor(() => expect(phone.reloads).toBe(2))
  store.dispatch(removeAssetPairBookmark('XBTUSD', 'Panel'))
  await vi.waitFor(() => expect(phone.reloads).toBe(3))
  // A write to any other place becomes false and fails the comparison.
  const lists = phone.written.map(([group, key, list]) => [group, key].join() === PLACE && list)
  // The first write, caused by setPairs, isn't compared. The future is missing from the second, as
  // widgets get pairs only.
  expect(lists.slice(1)).toEqual(['["xbt/usd"]', '[]'])

  phone.systemVersion = '13.7'
  store.dispatch(setAssetPairsBookmark({ spot: ['XBTUSD'], futures: [] }))
  // Gives a wrongly started write the time to show up before the count is checked.
  await new Promise(resolve => setTimeout(resolve))
  expect(phone.written).toHaveLength(3)
})
