import { act, fireEvent, screen } from '@testing-library/react'
import { useLayoutEffect, type ReactNode } from 'react'
import { useDispatch } from 'react-redux'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { SliderProps } from '@veltra/design/slider'
import { NumberValue } from '@veltra/framework/NumberValue'
import { DEFAULT_THROTTLE_MS } from '@veltra/market-data/constants'
import { useTicker } from '@veltra/market-data/tickers'
import { tickersService } from '@veltra/market-data/tickers/service'
import {
  leaveSideForm,
  openSideForm,
  setOrderFormState,
  setPrice,
  setTradeType,
  storeAssetPairId,
} from '@veltra/order-form/draft/actions'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { PriceInputs } from './PriceInputs'

const slider = vi.hoisted((): { props?: SliderProps } => ({}))
vi.mock('@veltra/design/slider', () => ({
  Slider: (props: SliderProps) => {
    slider.props = props
    return null
  },
}))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const PAUSE_OF_PRICES = 2000

const tick = (bid: number) =>
  act(() => {
    tickersService.createSubject('BTC/USD').next({ bid, ask: bid + 1 })
    vi.advanceTimersByTime(PAUSE_OF_PRICES)
  })

const NEW_PRICE = 90

/** Leaves the order that closes a position as soon as that is drawn. */
const LeaveWithTheMarket = () => {
  const dispatch = useDispatch()
  const { bid } = useTicker('XBT', 'USD', { subscribeTo: ['bid'], throttleMs: DEFAULT_THROTTLE_MS }) ?? {}
  useLayoutEffect(() => {
    if (bid === NEW_PRICE) dispatch(leaveSideForm('XBTUSD', 'closing'))
  }, [dispatch, bid])
  return null
}

const open = (besides?: ReactNode) => {
  const { store } = renderScreen(
    () => (
      <>
        <PriceInputs base="XBT" quote="USD" />
        {besides}
      </>
    ),
    ...MARKETS,
    storeAssetPairId('XBTUSD'),
  )
  const getPrice = (pair = 'XBTUSD') => store.getState().spotCreateOrder.orderForms[pair]?.price?.value
  return { store, getPrice }
}

it('suggests the price of its own market, whichever form is the current one', () => {
  const { store, getPrice } = open()
  act(() => void store.dispatch(storeAssetPairId('SHIBUSD')))
  tick(100)
  expect([getPrice(), getPrice('SHIBUSD')]).toEqual(['100', undefined])
})

it('leaves the typed price of its own market alone while the current form is at market', () => {
  const { store, getPrice } = open()
  act(() => {
    store.dispatch(setPrice('XBTUSD', new NumberValue(7)))
    store.dispatch(storeAssetPairId('SHIBUSD'))
    store.dispatch(setOrderFormState('SHIBUSD', { orderType: 'market' }))
  })
  tick(100)
  expect(getPrice()).toBe('7')
})

it('has the suggestion follow the market and the side until the user touches it', () => {
  const { store, getPrice } = open()
  tick(100)
  tick(110)
  expect(getPrice()).toBe('110')
  act(() => void store.dispatch(setTradeType('XBTUSD', 'sell')))
  expect(getPrice()).toBe('111')
  fireEvent.focus(screen.getByRole('textbox', { name: /^Price/ }))
  tick(120)
  expect(getPrice()).toBe('111')
})

it('has a market order follow the market, also when another form takes the place of its own', () => {
  const { store, getPrice } = open()
  const startForm = (price?: string) =>
    act(
      () =>
        void store.dispatch(
          setOrderFormState('XBTUSD', { orderType: 'market', price: price ? { value: price } : null }),
        ),
    )
  startForm()
  tick(100)
  expect(getPrice()).toBe('101')
  startForm()
  expect(getPrice()).toBe('101')
  startForm('7')
  expect(getPrice()).toBe('101')
})

it('leaves the draft its price when an order that closes a position is left just as the market moves', () => {
  const { store, getPrice } = open(<LeaveWithTheMarket />)
  act(() => {
    store.dispatch(setPrice('XBTUSD', new NumberValue(7)))
    store.dispatch(openSideForm('XBTUSD', 'closing'))
    store.dispatch(setOrderFormState('XBTUSD', { orderType: 'market' }))
  })
  tick(NEW_PRICE)
  expect(getPrice()).toBe('7')
})

it('prices each new form at once, but leaves the field alone that the user has cleared', () => {
  const { store, getPrice } = open()
  tick(100)
  act(() => void store.dispatch(setPrice('XBTUSD', null)))
  tick(110)
  expect(getPrice()).toBeUndefined()
  act(() => void store.dispatch(setOrderFormState('XBTUSD', {})))
  expect(getPrice()).toBe('110')
})

const holding = (asset: string, balance: string) => ({ [asset]: { asset, balance, has_history: true } })

it('shows the size at which the slider is held, also when the market moves meanwhile', () => {
  const { store } = open()
  act(() => void store.dispatch(BalancesActions.store(holding('USD', '1000'), holding('XBT', '0'))))
  tick(100)
  const slideTo = (percent: number) =>
    act(() => {
      slider.props?.onChangeStart?.(0)
      slider.props?.onChange?.(percent)
    })
  slideTo(20)
  act(() => slider.props?.onChangeEnd?.(20))
  slideTo(50)
  tick(200)
  const read = (name: RegExp) => screen.getByRole<HTMLInputElement>('textbox', { name }).value
  expect([read(/amount/), read(/^Total/)]).toEqual(['2.5', '500'])
})
