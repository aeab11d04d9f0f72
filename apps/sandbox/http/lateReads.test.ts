// @vitest-environment node
import { expect, it, vi } from 'vitest'
import { createSandbox } from '../createSandbox'
import { createUser } from '../testing/createUser'

it('answers changes at once, and shows them in lists and records only after the lag', async () => {
  const sandbox = await createSandbox()
  const { ask, get } = await createUser(sandbox, 'maya')
  const countOpen = async () => (await get('/orders/open')).result.length
  const getCity = async () => (await get('/account/profile')).result.city
  // Taken before the lag is set, as these are the values that reads have to go on showing after
  // both changes.
  const [orders, city] = [await countOpen(), await getCity()]

  // Has to come before the changes: with a lag of 0, no answers are kept from before a change.
  sandbox.setFaults({ lag: 300 })
  const order = { pair: 'XBTUSD', direction: 'buy', order_type: 'limit', volume: '0.01', price: '1000' }
  const placed = await ask('POST', '/orders', order, 'trade')
  expect(placed.status).toBe(200)
  const { transaction_id: id } = placed.result
  expect((await ask('PUT', '/account/profile', { city: 'Kiel' }, 'settingsaccount')).status).toBe(200)
  // The new order's id is still held back, so asking for it is answered as for an id that doesn't
  // exist.
  expect((await get(`/orders/${id}`)).status).toBe(400)
  expect([await countOpen(), await getCity()]).toEqual([orders, city])

  await vi.waitFor(async () => expect([await countOpen(), await getCity()]).toEqual([orders + 1, 'Kiel']))
  expect((await get(`/orders/${id}`)).status).toBe(200)
  // The polling above adds entries of its own, so this is a loose upper bound and not an exact
  // count.
  expect(sandbox.requests.filter(({ path }) => path === '/orders/open').length).toBeLessThan(30)
  await sandbox.close()
})
