import { fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setOrderFormState, setViewedMarginTerms, storeAssetPairId } from '@veltra/order-form/draft/actions'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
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
