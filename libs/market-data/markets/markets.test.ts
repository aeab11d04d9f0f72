import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { startStore } from '@veltra/testing/startStore'
import { fetchVolatility, fetchVolume } from './actions'
import { createMarketsEffects } from './effects'
import * as selectors from './selectors'

beforeEach(() => void vi.useFakeTimers({ now: 1_000_000_000_000 }))
afterEach(() => void vi.useRealTimers())

const MINUTE = 60_000

const setUp = () => {
  const getPairVolumesWindow = vi.fn()
  const getPairsVolatility = vi.fn()
  const { store } = startStore(createMarketsEffects({ getPairVolumesWindow, getPairsVolatility } as never))
  const dispatch = async (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(action)
    await vi.advanceTimersByTimeAsync(0)
  }
  return { getPairVolumesWindow, getPairsVolatility, dispatch, getState: store.getState }
}

it('asks for the volumes of a period again once they are older than 15 minutes', async () => {
  const { getPairVolumesWindow, dispatch, getState } = setUp()
  const items = { XBTUSD: { volume_quote: '12.5' }, ETHUSD: {} }
  getPairVolumesWindow.mockResolvedValue({ data: { result: { items } } })
  // Two lists can show different periods.
  void dispatch(fetchVolume('24h'))
  void dispatch(fetchVolume('24h'))
  await dispatch(fetchVolume('1w'))
  expect(getPairVolumesWindow.mock.calls).toEqual([
    [{ query: { timeframe: 1440 } }],
    [{ query: { timeframe: 10_080 } }],
  ])
  expect(selectors.marketVolumeForPeriodSelector(getState(), { period: '24h' })).toEqual({
    XBTUSD: 12.5,
    ETHUSD: 0,
  })

  const staleDate = selectors.marketsVolumeCacheStaleDateSelector(getState(), { period: '1w' })
  expect(staleDate).toBe(Date.now() + 15 * MINUTE)
  await vi.advanceTimersByTimeAsync(15 * MINUTE)
  await dispatch(fetchVolume('1w'))
  expect(getPairVolumesWindow).toHaveBeenCalledTimes(2)
  await vi.advanceTimersByTimeAsync(1)
  await dispatch(fetchVolume('1w'))
  expect(getPairVolumesWindow).toHaveBeenCalledTimes(3)
})

it('keeps the old figures when new ones fail, and says why until they come', async () => {
  const { getPairsVolatility, dispatch, getState } = setUp()
  const read = () =>
    selectors.marketVolatilityForPeriodSelector(getState(), { assetId: 'XBTUSD', period: 'ytd' })
  expect(read()).toBe('-')
  getPairsVolatility.mockResolvedValueOnce({
    data: { result: { data: { XBTUSD: { volatility: [41.5, 3] }, NEWUSD: { volatility: [] }, ODDUSD: {} } } },
  })
  await dispatch(fetchVolatility('ytd'))
  expect(selectors.marketVolatilitiesForPeriodSelector(getState(), { period: 'ytd' })).toEqual({
    XBTUSD: 41.5,
  })
  expect(getPairsVolatility).toHaveBeenCalledWith({
    query: { since: String(1_000_000_000 - 5 * 365 * 86_400), interval: 604_800, lookback: 31_449_600 },
  })

  await vi.advanceTimersByTimeAsync(16 * MINUTE)
  getPairsVolatility
    .mockRejectedValueOnce(new Error('Offline'))
    .mockResolvedValueOnce({ data: { result: {} } })
  await dispatch(fetchVolatility('ytd'))
  expect(selectors.volatilityErrorSelector(getState())).toEqual({ ytd: 'Offline' })
  await dispatch(fetchVolatility('ytd'))
  expect(selectors.volatilityErrorSelector(getState())).toEqual({ ytd: 'The answer holds no data' })
  expect(read()).toBe(41.5)

  getPairsVolatility.mockResolvedValueOnce({ data: { result: { data: {} } } })
  await dispatch(fetchVolatility('ytd'))
  expect(selectors.volatilityErrorSelector(getState())).toEqual({})
  expect(read()).toBeUndefined()
})

it('knows no volume in another currency without its price', async () => {
  const { getPairVolumesWindow, dispatch, getState } = setUp()
  getPairVolumesWindow.mockResolvedValue({ data: { result: { items: { XBTUSD: { volume_quote: '10' } } } } })
  await dispatch(fetchVolume('1w'))
  const read = (assetId: string, price?: number) =>
    selectors.marketVolumeForPeriodInBaseCurrencySelector(getState(), { period: '1w', price, assetId })
  expect([read('XBTUSD', 0.5), read('XBTUSD', 0), read('XBTUSD'), read('ETHUSD', 1)]).toEqual([
    5,
    null,
    null,
    null,
  ])
})
