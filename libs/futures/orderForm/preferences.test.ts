import i18next from 'i18next'
import { expect, it, vi } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import * as actions from './actions'
import { createFuturesPreferenceEffects } from './preferences.effects'
import * as select from './selectors'

it.each([
  ['refused', new ApiError('{"errors":[{"message":"INSUFFICIENT_MARGIN"}]}', 400), 'INSUFFICIENT_MARGIN'],
  ['of unknown outcome', new TypeError('Failed to fetch'), 'OUTCOME_UNKNOWN'],
])('tells a change of leverage that is %s as such, and shows what holds', async (_, error, code) => {
  vi.spyOn(i18next, 't').mockImplementation(((key: string) => key) as never)
  const show = vi.spyOn(ToastService, 'show').mockReturnValue()
  const clock = createClock()
  const setLeveragePreference = vi.fn().mockRejectedValue(error)
  const effects = createFuturesPreferenceEffects(
    {
      setLeveragePreference,
      setPnlPreference: vi.fn().mockRejectedValue(error),
      getLeveragePreferences: async () => ({
        leveragePreferences: [{ symbol: 'PF_XBTUSD', maxLeverage: 5 }],
      }),
      getPnlPreferences: async () => ({ preferences: [] }),
    },
    clock,
  )
  const { store } = startStore(Object.values(effects))
  store.dispatch(actions.updateLeveragePreference(5, 'PF_XBTUSD'))
  store.dispatch(actions.updatePnlPreference('USD', 'PF_XBTUSD'))
  await clock.pass(300)
  await clock.pass(0)
  const state = store.getState()
  expect(setLeveragePreference).toHaveBeenCalledOnce()
  expect(select.futuresCreateOrderLeveragePreferencesErrorSelector(state)).toBe(code)
  expect(select.futuresCreateOrderPnlPreferencesErrorSelector(state)).toBe(code)
  expect(select.futuresCreateOrderLeveragePreferencesSelector(state)).toMatchObject([{ maxLeverage: 5 }])
  expect(show.mock.calls[0]?.[0].title).toBe(
    code === 'OUTCOME_UNKNOWN' ? 'Errors.noAnswer.title' : 'EditFuturesTrade.errors.leverageTitle',
  )
  vi.restoreAllMocks()
})

it('holds up one market alone while a change of leverage gets no answer, and not for ever', async () => {
  vi.spyOn(ToastService, 'show').mockReturnValue()
  const clock = createClock()
  const effects = createFuturesPreferenceEffects(
    {
      setLeveragePreference: () => new Promise(() => undefined),
      setPnlPreference: vi.fn(),
      getLeveragePreferences: vi.fn(),
      getPnlPreferences: vi.fn(),
    },
    clock,
  )
  const { store } = startStore(Object.values(effects))
  const isHeldUp = (symbol: string) => {
    store.dispatch(actions.setFuturesOrderFormActiveInstrument(symbol))
    return select.isActiveFuturesLeverageChangingSelector(store.getState())
  }
  store.dispatch(actions.updateLeveragePreference(5, 'PF_XBTUSD'))
  await clock.pass(1000)
  expect([isHeldUp('PF_ETHUSD'), isHeldUp('PF_XBTUSD')]).toEqual([false, true])
  await clock.pass(30_000)
  expect(isHeldUp('PF_XBTUSD')).toBe(false)
  vi.restoreAllMocks()
})

it('knows a leverage that has been changed before the list of all has come anew', async () => {
  const clock = createClock()
  const effects = createFuturesPreferenceEffects(
    {
      setLeveragePreference: async () => undefined,
      setPnlPreference: vi.fn(),
      getLeveragePreferences: () => new Promise(() => undefined),
      getPnlPreferences: vi.fn(),
    },
    clock,
  )
  const { store } = startStore(Object.values(effects))
  const read = () => select.futuresCreateOrderLeveragePreferencesSelector(store.getState())
  store.dispatch(actions.setFuturesOrderFormActiveInstrument('PF_XBTUSD'))
  store.dispatch(actions.updateLeveragePreference(10))
  await clock.pass(300)
  expect(read()).toEqual([{ symbol: 'PF_XBTUSD', maxLeverage: 10 }])
  store.dispatch(actions.updateLeveragePreference())
  await clock.pass(300)
  expect(read()).toEqual([])
})
