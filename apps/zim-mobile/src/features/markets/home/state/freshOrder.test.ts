import { expect, it } from 'vitest'
import { signalTickersInitialized } from '@veltra/api/apiSlice'
import { setFuturesTickersReady } from '@veltra/futures/slice/actions'
import { setFuturesSortBy, setSpotMarginSortBy } from '@veltra/market-data/homeFilters/actions'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { createFreshOrderEffects } from './freshOrder.effects'

it('sorts a list by new prices once they are there, also after they once failed to come', async () => {
  const clock = createClock()
  let isDown = true
  const [spot, futures] = createFreshOrderEffects({
    fetchAndCacheTickersForPairs: () => (isDown ? Promise.reject(new Error('Down')) : Promise.resolve()),
    fetchFuturesTickers: () => Promise.resolve(!isDown),
    hasAllPairs: true,
  }).map(effect => runEffect(effect, { api: { tickersHasBeenInitialized: true } }))
  const sort = async () => {
    spot?.send(setSpotMarginSortBy('last24HrChange'))
    futures?.send(setFuturesSortBy('last24HrChange'))
    await clock.pass()
    return [spot?.answers, futures?.answers]
  }
  expect(await sort()).toEqual([[], []])
  isDown = false
  expect(await sort()).toEqual([[signalTickersInitialized()], [setFuturesTickersReady()]])
})

it('leaves the first prices to the start, without which balances would have no value', async () => {
  const clock = createClock()
  const [effect] = createFreshOrderEffects({
    fetchAndCacheTickersForPairs: () => Promise.resolve(),
    fetchFuturesTickers: () => Promise.resolve(true),
    hasAllPairs: true,
  })
  const { send, answers } = runEffect(effect!, { api: { tickersHasBeenInitialized: false } })
  send(setSpotMarginSortBy('last24HrChange'))
  await clock.pass()
  expect(answers).toEqual([loadTickers()])
})
