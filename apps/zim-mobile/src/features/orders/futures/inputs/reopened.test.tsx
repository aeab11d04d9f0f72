import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { NumberValue } from '@veltra/framework/NumberValue'
import * as actions from '@veltra/futures/orderForm/actions'
import { activeFuturesCreateOrderSizeSelector } from '@veltra/futures/orderForm/selectors'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { renderScreen } from '../../../../testing'
import { Header } from '../components/Header'
import { PriceInputs } from './PriceInputs'

vi.mock('../hooks/useBidAsk', () => ({ useBidAsk: () => ({ bid: 99, ask: 101 }) }))
vi.mock('@veltra/platform/keyboard', async load => ({
  ...(await load<object>()),
  dismissKeyboard: () => (document.activeElement as HTMLElement).blur(),
}))

const SYMBOL = 'PF_XBTUSD'
const market = createFuturesSymbol({ symbol: SYMBOL, tickSize: 1, contractValueTradePrecision: 2 })!

it('keeps what the user has chosen when the fields are drawn anew', () => {
  const { store } = renderScreen(
    () => <PriceInputs base="XBT" quote="USD" />,
    storeFuturesInstruments([market]),
    actions.setFuturesOrderFormActiveInstrument(SYMBOL),
    actions.setFuturesOrderFormPrefilled(SYMBOL, { orderType: 'trailing-stop', size: { value: '0.55' } }),
    actions.setFuturesOrderMaxOrderSize({ maxBuySize: 1.11 }),
    actions.setFuturesOrderFormFocusedControl('slider'),
  )
  const offset = () => screen.getByLabelText<HTMLInputElement>('Trailing offset')
  fireEvent.change(offset(), { target: { value: '' } })
  for (const type of ['stop-loss', 'trailing-stop'] as const)
    act(() => void store.dispatch(actions.setFuturesOrderFormOrderType(SYMBOL, type)))
  expect(offset().value).toBe('')
  expect(activeFuturesCreateOrderSizeSelector(store.getState())?.toString()).toBe('0.55')
})

it.each([
  ['limit', 'Best ask', '100', '202.00'],
  ['market', 'Sell', '202', '198.00'],
] as const)(
  'shows the total of a %s order at the price of "%s" also to whose phone leaves the cursor in it',
  async (orderType, press, before, after) => {
    renderScreen(
      () => (
        <>
          <Header />
          <PriceInputs base="XBT" quote="USD" />
        </>
      ),
      storeFuturesInstruments([market]),
      actions.setFuturesOrderFormActiveInstrument(SYMBOL),
      actions.setFuturesOrderFormPrefilled(SYMBOL, {
        orderType,
        size: { value: '2' },
        limitPrice: { value: '50' },
      }),
    )
    const total = screen.getByLabelText<HTMLInputElement>('Total in USD')
    act(() => total.focus())
    expect(total.value).toBe(before)
    fireEvent.click(screen.getByText(press))
    await waitFor(() => expect(total.value).toBe(after))
  },
)

it('lets a total be changed after the slider has moved it beneath the cursor', () => {
  const { store } = renderScreen(
    () => <PriceInputs base="XBT" quote="USD" />,
    storeFuturesInstruments([market]),
    actions.setFuturesOrderFormActiveInstrument(SYMBOL),
    actions.setFuturesOrderFormPrefilled(SYMBOL, { size: { value: '2' }, limitPrice: { value: '50' } }),
  )
  const total = screen.getByLabelText<HTMLInputElement>('Total in USD')
  act(() => total.focus())
  act(() => {
    store.dispatch(actions.setFuturesOrderFormFocusedControl('slider'))
    store.dispatch(actions.setFuturesOrderFormSize(SYMBOL, new NumberValue(30)))
  })
  fireEvent.change(total, { target: { value: total.value.slice(0, -1) } })
  expect(total.value).toBe('150')
})
