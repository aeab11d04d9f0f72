import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { SliderProps } from '@veltra/design/slider'
import { addLoadingAction } from '@veltra/framework/loading'
import * as actions from '@veltra/futures/orderForm/actions'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { renderScreen } from '../../../../testing'
import { IsolatePosition } from './IsolatePosition'
import { Leverage } from './Leverage'
import { LeverageSlider } from './LeverageSlider'

vi.mock('../hooks/useIsIsolatedEligible', () => ({ useIsIsolatedEligible: () => true }))

vi.mock('@veltra/futures/hooks', () => ({
  useHasFuturesPosition: () => false,
  useIsFuturesPositionClosed: () => true,
}))

/** Choose by a press, as none has a width in tests. */
vi.mock('@veltra/design/slider', () => ({
  Slider: ({ disabled, onChangeStart, onChange, onChangeEnd }: SliderProps) =>
    [5, 20].map(leverage => (
      <button
        key={leverage}
        disabled={disabled}
        onMouseMove={() => onChange?.(leverage)}
        onClick={() => {
          onChangeStart?.(10)
          onChangeEnd?.(leverage)
        }}
      >
        {leverage}
      </button>
    )),
}))

const market = { ...createFuturesSymbol({ symbol: 'PF_XBTUSD' })!, maxLeverage: 50 }

it('lets the user choose another leverage until the exchange is told of the first', async () => {
  const { store, dispatched } = renderScreen(
    () => <LeverageSlider leverage={10} setLeverage={() => undefined} />,
    storeFuturesInstruments([market]),
    actions.setFuturesOrderFormActiveInstrument(market.symbol),
  )
  fireEvent.click(screen.getByText('5'))
  act(() => void store.dispatch(addLoadingAction(actions.updateLeveragePreference.type)))
  fireEvent.click(screen.getByText('20'))
  expect(dispatched.at(-1)).toEqual(actions.updateLeveragePreference(20))
  await vi.waitFor(() => expect(screen.getByText<HTMLButtonElement>('5').disabled).toBe(true))
})

it.each([
  [50, 10],
  [5, 5],
])('isolates a position where up to %dx is offered at %dx', (maxLeverage, leverage) => {
  const { dispatched } = renderScreen(
    IsolatePosition,
    storeFuturesInstruments([{ ...market, maxLeverage }]),
    actions.setFuturesOrderFormActiveInstrument(market.symbol),
  )
  fireEvent.click(screen.getByRole('switch'))
  expect(dispatched.at(-1)).toEqual(actions.updateLeveragePreference(leverage))
})

it('shows the leverage that holds after a refusal, and then the next one that the user moves to', () => {
  const { store } = renderScreen(
    () => <Leverage base="XBT" quote="USD" instrument={market.symbol} />,
    storeFuturesInstruments([market]),
    actions.setFuturesOrderFormActiveInstrument(market.symbol),
    actions.setFuturesLeveragePreferences([{ symbol: market.symbol, maxLeverage: 10 }]),
  )
  const read = () => screen.getByTestId('FuturesLeverage').textContent
  const seen = ['20', '5'].flatMap(leverage => {
    fireEvent.mouseMove(screen.getByText(leverage))
    const moved = read()
    fireEvent.click(screen.getByText(leverage))
    const sent = read()
    act(() => void store.dispatch(actions.updateLeveragePreferenceError('INSUFFICIENT_MARGIN')))
    return [moved, sent, read()]
  })
  expect(seen).toEqual(['20', '20', '10', '5', '5', '10'].map(leverage => `Leverage${leverage}.0 x`))
})
