import { act, fireEvent, screen } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, it } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { Order } from '@veltra/api/apiSlice/order'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import type { Action } from '@veltra/framework/createAction'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setError } from '@veltra/orders/edit/actions'
import {
  setPrice,
  setSkipOrderConfirmation,
  setSuitabilityLimitConfirmationStatus,
  setTrailingStopMaxDeviation,
} from '@veltra/order-form/draft/actions'
import { NumberValue } from '@veltra/framework/NumberValue'
import { renderScreen } from '../../../../testing'
import { EditOrderProvider, useEditOrder, type EditOrderParams } from '../../activity/detail/EditOrderContext'
import { FILLED_TICKET, PROTECTED } from '../testing'
import { EditOrderFormPanel } from './EditOrderFormPanel'

const ORDER = {
  type: 'limit',
  side: 'buy',
  pair: 'XBT/USD',
  ticker: 'BTC/USD',
  size: 0.5,
  price: 100,
  price2: null,
  leverage: '',
  flags: { postOnly: true },
} as Order

const openPanel = (order: Partial<Order>, ...actions: readonly Action[]) => {
  const sent: EditOrderParams[] = []
  const Detail = () => {
    const { editOrderParams } = useEditOrder()
    useEffect(() => {
      if (editOrderParams) sent.push(editOrderParams)
    }, [editOrderParams])
    return <EditOrderFormPanel />
  }
  const app = renderScreen(
    () => (
      <EditOrderProvider initialOrderId="A" initialShowEditOrderForm>
        <Detail />
      </EditOrderProvider>
    ),
    ...FILLED_TICKET,
    setOpenOrdersWs({ A: { ...ORDER, ...order } }, { replace: true }),
    ...actions,
  )
  const dispatch = (action: Action) => act(() => void app.store.dispatch(action))
  const submit = () => fireEvent.click(screen.getByRole('button', { name: 'Change order' }))
  return { sent, dispatch, submit }
}
const changePrice = setPrice('XBTUSD', new NumberValue('90'))
const skipping = setSkipOrderConfirmation(true)

const TRAILING = { type: 'trailing-stop', trailingMaxDeviation: 3, trailingUnit: 'percent' } as const
const trailBy = setTrailingStopMaxDeviation('XBTUSD', new NumberValue('2.5'))

it.each<[string, Partial<Order>, Action, Partial<EditOrderParams>]>([
  ['limit', {}, changePrice, { pair: 'XBTUSD', volume: '0.5', price: '90', post_only: true }],
  ['trailing stop', { ...TRAILING, side: 'sell' }, trailBy, { price: '-2.5%' }],
  ['trailing stop', TRAILING, trailBy, { price: '+2.5%' }],
])('sends the edit of a %s order once something has changed', (_type, order, change, request) => {
  const { sent, dispatch, submit } = openPanel(order, skipping)
  submit()
  expect(sent).toEqual([])
  dispatch(change)
  submit()
  expect(sent).toEqual([expect.objectContaining(request)])
})

it('takes the way of a trailing stop along the market for no edit, and keeps what the user typed', () => {
  const { sent, dispatch, submit } = openPanel(TRAILING, skipping)
  dispatch(setPrice('XBTUSD', new NumberValue('120'), true))
  submit()
  expect(sent).toEqual([])
  dispatch(trailBy)
  dispatch(setOpenOrdersWs({ A: { ...ORDER, ...TRAILING, price: 130 } }, { replace: true }))
  submit()
  expect(sent).toEqual([expect.objectContaining({ price: '+2.5%' })])
})

it('lets an order spend again what it holds already', () => {
  openPanel({}, BalancesActions.store({ USD: { asset: 'USD', balance: '1000', has_history: true } }, {}))
  expect(screen.getByText(/^\$1,000\.0+$/)).toBeTruthy()
})

it('leads to the review, and sends nothing itself', () => {
  const { sent, dispatch, submit } = openPanel({})
  dispatch(changePrice)
  submit()
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.OrderConfirmationModal,
    params: { editOrderParams: { orderId: 'A', price: '90', amount: '0.5' }, isModal: true },
  })
  expect(sent).toEqual([])
})

it('sends the second factor along', () => {
  const { sent, dispatch, submit } = openPanel({}, skipping, PROTECTED)
  dispatch(changePrice)
  submit()
  expect(sent).toEqual([])
  act(() => tradingTfaService.onValidTfaCode('123456'))
  expect(sent).toEqual([expect.objectContaining({ otp: '123456' })])
})

it('sends an edit that exceeds what suits the user once more on a yes', () => {
  const { sent, dispatch, submit } = openPanel({}, skipping)
  dispatch(changePrice)
  submit()
  dispatch(setError('A', 'BM:limit exceeded:SL'))
  expect(getCurrentRoute()?.name).toBe(Routes.OrderSuitabilityLimitExceededPanel)
  dispatch(setSuitabilityLimitConfirmationStatus('confirmed'))
  expect(sent).toHaveLength(2)
  expect(sent[1]).toMatchObject({ price: '90', skip_regional_checks: true })
})
