import { renderHook } from '@testing-library/react'
import i18next from 'i18next'
import { expect, it, vi } from 'vitest'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { changeSession } from '@veltra/framework/session'
import { sentOrders } from '@veltra/order-form/sentOrders/notes'
import type { OrderTerms } from '@veltra/order-form/sentOrders/OrderTerms'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { setUpApp } from '../../../testing'
import { useOrderRequest } from './useOrderRequest'

vi.mock('@veltra/api/exchangeTime', { spy: true })

const TERMS: OrderTerms = { base: 'XBT', quote: 'USD', tradeType: 'buy', orderType: 'limit', size: '1' }

it('asks while an order has no answer, and forgets that one only when nobody looks for it any more', async () => {
  const { wrapper } = setUpApp()
  const { result } = renderHook(() => useOrderRequest(vi.fn()), { wrapper })
  const placeNext = async () => {
    const create = vi.fn(() => ({ type: 'PLACE' }))
    void result.current('XBTUSD', create)
    const dialog = getCurrentDialog()
    dialog?.press(dialog.buttons[1]!)
    await vi.waitFor(() => expect(create).toHaveBeenCalled())
    return !!dialog
  }
  expect(await placeNext()).toBe(false)
  sentOrders.note('first', '', { venue: 'spot', market: 'XBTUSD', terms: TERMS })
  expect(await placeNext()).toBe(true)
  sentOrders.end(['first'], { name: 'missing', candidates: [] })
  expect(await placeNext()).toBe(true)
  vi.mocked(getExchangeTime).mockReturnValue(Date.now() + 11 * 60_000)
  expect(await placeNext()).toBe(true)
  expect(await placeNext()).toBe(false)
})

it.each(['noah', ''])('asks about an order that may be the user’s, and tells nothing of it: "%s"', user => {
  const { wrapper } = setUpApp()
  const { result } = renderHook(() => useOrderRequest(vi.fn()), { wrapper })
  sentOrders.note('earlier', user, { venue: 'spot', market: 'XBTUSD', terms: TERMS })
  changeSession()
  void result.current('XBTUSD', vi.fn())
  expect(getCurrentDialog()?.message).toBe(i18next.t('LostOrder.second.message'))
})
