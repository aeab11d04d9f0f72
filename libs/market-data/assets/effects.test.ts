/*
 * Runs the loading effects against a store with a mocked client and a hand-driven clock, then
 * reads the outcome through the selectors. The clock is the effects' scheduler, so a retry comes
 * only when a test passes enough time. Market cap ages depend on the system date instead, which
 * their test fakes separately.
 */
import { afterEach, expect, it, vi } from 'vitest'
import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import * as actions from './actions'
import { createAssetsEffects, type AssetsClient } from './effects'
import { assetsSelector, isAllAssetsLoadedSelector, pairNamesGeorestrictedSelector } from './selectors'

const NOW = Date.UTC(2026, 0, 5)
const ONE_MINUTE_IN_MS = 60_000

const answer = (result: unknown) => Promise.resolve({ data: { result } }) as never

const setUp = () => {
  const client = {
    getAssetInfo: vi.fn(),
    getPairs: vi.fn(),
    getMarketCap: vi.fn(),
    getAssetVolumesWindow: vi.fn(),
  }
  const clock = createClock()
  return { client, clock, ...startStore(createAssetsEffects(client as unknown as AssetsClient, clock)) }
}

afterEach(() => void vi.useRealTimers())

it('asks for the markets until they arrive, and lets the start go on meanwhile', async () => {
  const { store, client, clock } = setUp()
  client.getAssetInfo
    .mockRejectedValueOnce(new Error('down'))
    .mockRejectedValueOnce(new Error('down'))
    .mockReturnValue(answer([{ asset: 'XBT' } as Asset]))
  client.getPairs.mockReturnValue(answer([]))
  store.dispatch(actions.loadAssets())
  store.dispatch(actions.loadPairs())
  await clock.pass()
  // One failure of the assets is enough here: the error action sets the loaded flag while the
  // retries go on.
  expect(isAllAssetsLoadedSelector(store.getState())).toBe(true)

  // The first wait is 5000 ms and the second doubles to 10,000, so 9999 ms still leaves two
  // requests and one more millisecond brings the third.
  await clock.pass(5000)
  await clock.pass(9999)
  expect(client.getAssetInfo).toHaveBeenCalledTimes(2)
  await clock.pass(1)
  expect(assetsSelector(store.getState())).toMatchObject([
    { asset: 'XBT', metadata: { color_code: expect.stringMatching(/^#/) } },
  ])
})

it('keeps the markets of the region when the exchange names none', async () => {
  const { store, client, clock } = setUp()
  // One store serves all three rounds, so the empty and the absent list meet the names stored by
  // the first.
  for (const pairs of [[{ name: 'XBTUSD' }, { name: 'ETHUSD' }] as AssetPair[], [], undefined]) {
    client.getPairs.mockReturnValue(answer(pairs))
    store.dispatch(actions.loadGeorestrictedPairs())
    await clock.pass()
    expect(pairNamesGeorestrictedSelector(store.getState())).toEqual(['XBTUSD', 'ETHUSD'])
  }
})

// Ages are cut to whole minutes: a day and 59 seconds counts as 1440, which doesn't exceed the
// limit of 1440 that applies when none is given.
it.each([
  ['a day and 59 seconds old', 1440 * ONE_MINUTE_IN_MS + 59_000, undefined, 0],
  ['older than a day', 1441 * ONE_MINUTE_IN_MS, undefined, 1],
  ['older than asked for', 11 * ONE_MINUTE_IN_MS, 10, 1],
  ['new, when they must be', 0, 0, 1],
])('asks for market caps that are %s: %#', async (_case, age, maxAgeInMins, requests) => {
  vi.useFakeTimers({ now: NOW, toFake: ['Date'] })
  const { store, client, clock } = setUp()
  client.getMarketCap.mockReturnValue(answer({ data: {} }))
  // The empty record counts as loaded, so the age alone decides, except where the limit is 0.
  store.dispatch(actions.setAssetMarketCaps(NOW - age, {}))
  store.dispatch(actions.loadAssetMarketCaps(maxAgeInMins))
  await clock.pass()
  expect(client.getMarketCap).toHaveBeenCalledTimes(requests)
})
