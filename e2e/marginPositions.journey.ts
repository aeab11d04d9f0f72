import { expect } from 'vitest'
import { press } from './account'
import { journey, type Scene } from './journey'
import { confirm } from './money'

const ORDERS = { method: 'POST', path: '/orders' }

const findOrders = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === ORDERS.method && path === ORDERS.path)

/** Which way the position goes depends on what the market did before today. */
const reviewClosing = async ({ page, exchange }: Scene) => {
  await page.goto('/goToBalances/margin')
  const position = page.getByRole('button', { name: / ETH .*0\.8 ETH/ })
  const side = (await position.textContent())?.includes('Long') ? 'Sell' : 'Buy'
  await position.click()
  await press(page, 'Close position')
  const review = () => press(page, `${side} ETH with 5x`)
  await review()
  expect(findOrders(exchange)).toEqual([])
  return { review, direction: side.toLowerCase() }
}

journey(
  'a margin position is closed from its own screen by an order that only reduces it',
  { user: 'maya' },
  async scene => {
    const { page, exchange } = scene
    const { direction } = await reviewClosing(scene)
    await confirm(page)
    await press(page, 'Done')
    expect(findOrders(exchange).map(({ body }) => body)).toEqual([
      expect.objectContaining({ pair: 'ETHUSD', direction, volume: '0.8', reduce_only: true }),
    ])
    await page.goto('/goToTrades')
    await page.getByText('Positions (4)').waitFor()
  },
)

journey(
  'closing a margin position again, after its answer got lost, opens no other one',
  { user: 'maya', expected: /net::ERR_|status of 400/ },
  async scene => {
    const { page, exchange } = scene
    const { review } = await reviewClosing(scene)
    exchange.change({ lag: 12_000, lose: [ORDERS] })
    await confirm(page)
    await page.getByText('We can’t tell yet whether your order was placed').waitFor()
    await press(page, 'OK')

    await review()
    await confirm(page)
    await page.getByText('This order was placed').waitFor()
    await press(page, 'Wait')
    expect(findOrders(exchange)).toHaveLength(1)
    await page.goto('/goToTrades')
    await page.getByText('Positions (4)').waitFor()
  },
)

journey(
  'an American declares to be eligible, and then sets up margin trading',
  { user: 'grace' },
  async ({ page }) => {
    await page.getByLabel('Go to Account').click()
    await page.getByText('grace', { exact: true }).click()
    await page.getByText('Margin eligibility').click()
    await page.getByRole('textbox').fill('I AM AN ECP')
    await press(page, 'Confirm')
    await page.getByText('Certified').waitFor()

    await page.getByText('Margin trading').click()
    await page.getByText('Margin currency').click()
    await page.getByText('Euro').click()
    await page.getByRole('button', { name: 'Margin currency EUR' }).waitFor()
    await page.getByRole('switch', { name: 'Margin trading' }).click()
    await press(page, 'Turn off margin trading')
    await press(page, 'Back')
    await page.getByRole('button', { name: 'Margin trading Off' }).waitFor()
  },
)
