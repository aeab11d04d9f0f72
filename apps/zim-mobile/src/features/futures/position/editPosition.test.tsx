import { act, fireEvent, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import * as actions from '@veltra/futures/orderForm/actions'
import { futuresPositionService } from '@veltra/futures/positions/service'
import { setFuturesSignedIn, storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { transformOpenPositionFromFutures } from '@veltra/futures/symbols/transforms'
import { getCurrentRoute, resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { findLeverageProblem } from './leverage'
import { FuturesEditPosition } from './screens/FuturesEditPosition'

vi.mock('@veltra/portfolio/hooks/useFuturesAssetsBalances', () => ({
  useFuturesAssetsBalances: () => ({ USD: 5, XBT: 1, USD_CREDIT: 3, VFEE: 2, ETH: 1 }),
}))

const INSTRUMENT = 'PF_XBTUSD'
const market = createFuturesSymbol({
  symbol: INSTRUMENT,
  marginLevels: [{ contracts: 0, initialMargin: 0.02, maintenanceMargin: 0.01 }],
})!
const position = transformOpenPositionFromFutures({
  instrument: INSTRUMENT,
  balance: 1,
  entry_price: 1000,
  mark_price: 1000,
  index_price: 1000,
  pnl: 0,
  initial_margin: 100,
  maintenance_margin: 10,
  effective_leverage: 10,
  return_on_equity: 0,
  liquidation_threshold: 0,
  unrealized_funding: 0,
})
const PUT_CURRENCY = actions.updatePnlPreference.type
const PUT_LEVERAGE = actions.updateLeveragePreference.type

const show = vi.spyOn(ToastService, 'show').mockImplementation(() => undefined)
beforeEach(() => {
  show.mockClear()
  futuresPositionService.positionsSubject$.next({ [INSTRUMENT]: position })
})

const PARAMS = { base: 'XBT', quote: 'USD', instrument: INSTRUMENT }
const PANEL = Routes.FuturesEditPositionPanel

/** Above the list of trades. */
const open = (...more: Action[]) => {
  const app = renderScreen(
    { screen: FuturesEditPosition, params: PARAMS, name: PANEL },
    setCsrfAuth('held'),
    setAuthenticated(true),
    setFuturesSignedIn(true),
    storeFuturesInstruments([market]),
    ...more,
  )
  act(() => resetRoot({ index: 1, routes: [{ name: Routes.Trades }, { name: PANEL, params: PARAMS }] }))
  const dispatch = (...sent: Action[]) => act(() => sent.forEach(app.store.dispatch))
  return { ...app, dispatch }
}
const applyButton = () => screen.getByRole('button', { name: 'Apply changes' })
const choose = async (currency: string) => {
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: /^(USD|BTC|ETH)/ })))
  const item = await screen.findByRole('menuitemradio', { name: currency })
  await act(async () => void fireEvent.click(item))
}

it('offers the currencies that profits can be paid in, by name', async () => {
  open()
  expect(applyButton().getAttribute('aria-disabled')).toBe('true')
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: /^USD/ })))
  expect((await screen.findAllByRole('menuitemradio')).map(item => item.textContent)).toEqual([
    'BTC',
    'ETH',
    'USD',
  ])
})

it.each([
  ['stays open with what the user chose, and says so, when the exchange refuses a currency', true],
  ['closes once the exchange has taken the currency, whatever failed earlier', false],
])('%s', async (_, isRefused) => {
  const { dispatch, dispatched } = open(actions.updateLeveragePreferenceError('INSUFFICIENT_MARGIN'))
  await choose('ETH')
  fireEvent.click(applyButton())
  const sent = dispatched.filter(({ type }) => type === PUT_CURRENCY || type === PUT_LEVERAGE)
  expect(sent).toEqual([actions.updatePnlPreference('ETH', INSTRUMENT)])
  dispatch(addLoadingAction(PUT_CURRENCY))
  if (isRefused) dispatch(actions.updatePnlPreferenceError('GENERIC'))
  dispatch(removeLoadingAction(PUT_CURRENCY))
  expect(show).toHaveBeenCalledTimes(isRefused ? 1 : 0)
  expect(getCurrentRoute()?.name).toBe(isRefused ? PANEL : Routes.Trades)
  if (isRefused) screen.getByRole('button', { name: /^ETH/ })
})

it('says which money the position can lose only once that is known', () => {
  const { dispatch } = open()
  expect(screen.queryByText(/^All of your futures wallet/)).toBeNull()
  dispatch(actions.setFuturesLeveragePreferences([]))
  expect(screen.getByText(/^All of your futures wallet/)).toBeTruthy()
})

it('takes what the exchange says over a choice that was never applied', async () => {
  const { dispatch } = open()
  await choose('ETH')
  dispatch(actions.setFuturesPnlPreferences([{ symbol: INSTRUMENT, pnlCurrency: 'BTC' }]))
  screen.getByRole('button', { name: /^BTC/ })
  dispatch(actions.setFuturesPnlPreferences([{ symbol: INSTRUMENT, pnlCurrency: 'USD' }]))
  screen.getByRole('button', { name: /^USD/ })
  expect(applyButton().getAttribute('aria-disabled')).toBe('true')
})

it.each([
  { leverage: 10, positionPnl: -95, problem: undefined },
  { leverage: 5, positionPnl: 0, problem: undefined },
  { leverage: 4, positionPnl: 0, problem: 'insufficientMargin' },
  { leverage: 50, positionPnl: 0, problem: undefined },
  { leverage: 50, positionPnl: -10, problem: 'wouldCauseLiquidation' },
])('finds what is wrong with a leverage of $leverage', ({ leverage, positionPnl, problem }) => {
  const change = { margin: '100', maintenanceMargin: 10, userLeverage: 10, leverage, positionPnl }
  expect(findLeverageProblem(change, '100')).toBe(problem)
})
