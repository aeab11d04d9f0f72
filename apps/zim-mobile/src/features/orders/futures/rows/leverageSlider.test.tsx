import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { SliderProps } from '@veltra/design/slider'
import { addLoadingAction } from '@veltra/framework/loading'
import * as actions from '@veltra/futures/orderForm/actions'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { renderScreen } from '../../../../testing'
import { IsolatePosition } from './IsolatePosition'
import { LeverageSlider } from './LeverageSlider'

vi.mock('../hooks/useIsIsolatedEligible', () => ({ useIsIsolatedEligible: () => true }))

/** Choose by a press, as none has a width in tests. */
vi.mock('@veltra/design/slider', () => ({
  Slider: ({ disabled, onChangeStart, onChangeEnd }: SliderProps) =>
    [5, 20].map(leverage => (
      <button
        key={leverage}
        disabled={disabled}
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
