import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import {
  createOrder,
  createOrderError,
  setOrderFormState,
  setOrderType,
  setViewedMarginTerms,
  storeAssetPairId,
} from '@veltra/order-form/draft/actions'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import { reviewedOrderSelector } from '@veltra/orders/form/reviewedOrder'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { Header } from './Header'

it.each<[choice: string, form: Partial<OrderForm>]>([
  ['Spot', {}],
  ['Margin', { leverage: 5 }],
  ['Settle position', { leverage: 5, orderType: 'settle-position' }],
])('leaves the form alone when the choice of %s stays as it was', async (choice, form) => {
  const { dispatched } = renderScreen(
    Header,
    ...MARKETS,
    storeAssetPairId('XBTUSD'),
    setViewedMarginTerms(),
    setOrderFormState('XBTUSD', form),
  )
  fireEvent.click(await screen.findByRole('button', { name: choice.split(' ')[0] }))
  fireEvent.click(await screen.findByRole('menuitemradio', { name: choice }))
  expect(dispatched).toEqual([])
})

it('leaves an order that settles a position as it was sent until it has an answer', async () => {
  const { store, dispatched } = renderScreen(
    Header,
    ...MARKETS,
    storeAssetPairId('XBTUSD'),
    storeBundledPositions({ XBTUSD: { type: 'buy', volume: '3' } as OpenPosition }),
    setOrderFormState('XBTUSD', { orderType: 'settle-position', leverage: 5 }),
  )
  await screen.findByRole('button', { name: /Settle/ })
  act(() => void store.dispatch(createOrder(reviewedOrderSelector(store.getState())!)))
  act(() => void store.dispatch(storeBundledPositions({})))
  const toMarket = setOrderType('XBTUSD', 'market')
  expect(dispatched).not.toContainEqual(toMarket)
  act(() => void store.dispatch(createOrderError('No')))
  expect(dispatched).toContainEqual(toMarket)
})
