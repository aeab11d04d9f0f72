import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getOpenOrders } from '@veltra/api/operations/orders'
import { errorReporting } from '@veltra/platform/errorReporting'
import { configureRequests } from './configureRequests'
import { InternalApi } from './InternalApi'
import { internalApiClient } from './internalApiClient'
import { setLogoutHandler } from './logout'

const session = vi.hoisted(() => ({ isStored: true }))
vi.mock('../store/store', () => ({ getSelectorSnapshot: () => session.isStored }))

const logout = vi.fn<(isBlocked?: boolean) => Promise<boolean>>()
const captureMessage = vi.spyOn(errorReporting, 'captureMessage').mockReturnValue()

const refuseWith = (errorClass: string, type: string) =>
  vi.stubGlobal(
    'fetch',
    async () => new Response(JSON.stringify({ errors: [{ errorClass, type }] }), { status: 401 }),
  )

const WAYS = {
  operation: () => getOpenOrders(),
  service: () => InternalApi.fetch('/orders/open'),
  resource: () => internalApiClient.orders.getOpenOrders(),
}

configureRequests(async () => undefined)
beforeEach(() => {
  session.isStored = true
  // The first call starts a logout, during which the others do nothing.
  logout.mockReset().mockResolvedValueOnce(true).mockResolvedValue(false)
  setLogoutHandler(logout)
  captureMessage.mockClear()
})
afterEach(() => vi.unstubAllGlobals())

it.each(Object.entries(WAYS))('ends the session when a request by %s tells so', async (_, send) => {
  refuseWith('Risk', 'Session blocked')
  await expect(send()).rejects.toThrow()
  // What handles failures is loaded at the first one, which takes its time on a busy machine.
  await vi.waitFor(() => expect(logout).toHaveBeenCalledWith(true), 10_000)
  expect(captureMessage).not.toHaveBeenCalled()
})

it.each(
  Object.entries(WAYS).flatMap(([way, send]) =>
    [
      ['Session', 'Session expired'],
      ['Session', 'No session'],
      ['General', 'Invalid session'],
      ['API', 'Invalid key'],
    ].map(([errorClass = '', type = '']) => ({ way, send, errorClass, type })),
  ),
)('signs out on "$errorClass:$type" to a request by $way', async ({ send, errorClass, type }) => {
  refuseWith(errorClass, type)
  await expect(send()).rejects.toThrow()
  await vi.waitFor(() => expect(logout).toHaveBeenCalled(), 10_000)
  expect(logout.mock.calls[0]?.[0]).toBeFalsy()
})

it.each(Object.entries(WAYS))('reports other failures of a request by %s once', async (_, send) => {
  refuseWith('Order', 'Unknown order')
  await expect(send()).rejects.toThrow()
  await vi.waitFor(() => expect(captureMessage).toHaveBeenCalledOnce())
  expect(logout).not.toHaveBeenCalled()
})

it('does nothing about an ended session when none is stored', async () => {
  session.isStored = false
  refuseWith('Session', 'Session expired')
  await expect(InternalApi.fetch('/orders/open')).rejects.toThrow()
  expect(logout).not.toHaveBeenCalled()
  expect(captureMessage).not.toHaveBeenCalled()
})
