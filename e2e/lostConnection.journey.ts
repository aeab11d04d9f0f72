import { expect, vi } from 'vitest'
import { openSignIn, signIn } from './account'
import { journey } from './journey'

journey('a change that the browser sends twice by itself keeps its id', async ({ page, exchange }) => {
  const change = { method: 'POST', path: '/session/activity' }
  const findIds = () =>
    exchange.requests
      .filter(({ method, path }) => method === change.method && path === change.path)
      .map(({ headers }) => headers['idempotency-key'])
  exchange.change({ cut: [change] })
  await page.goto('/')
  await openSignIn(page)
  await signIn(page, 'maya', 'sunny-market-42!')

  await vi.waitFor(() => expect(findIds()).toHaveLength(2), 20_000)
  const [first, second] = findIds()
  expect(first).toBeTruthy()
  expect(second).toBe(first)
})
