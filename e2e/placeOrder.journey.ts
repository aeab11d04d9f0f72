import { expect } from 'vitest'
import { enterCode, press, protectLike } from './account'
import { journey } from './journey'
import { confirm, findOrders, reviewOrder } from './money'

const ORDER = { method: 'POST', path: '/orders' }

journey(
  'an order waits for a second factor that was switched on at the exchange’s site meanwhile',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    await reviewOrder(page, ['BTC', 'USD'], ['0.01', '50000'])
    protectLike(exchange, 'maya', 'noah')
    await confirm(page)
    await enterCode(page, exchange.codeOf('noah'))
    await page.getByText('Order placed').waitFor()
  },
)

journey(
  'an order whose answer got lost is looked for until late lists show it, and never goes out twice by itself',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await reviewOrder(page, ['BTC', 'USD'], ['0.01', '50000'])
    exchange.change({ lag: 12_000, lose: [ORDER] })
    await confirm(page)
    await page.getByText('We can’t tell yet whether your order was placed').waitFor()
    await press(page, 'OK')

    await press(page, 'Buy BTC')
    await confirm(page)
    await page.getByText('you may end up with both').waitFor()
    // The question tells what becomes known, and leaves the rest to the user.
    await page.getByText('This order was placed').waitFor()
    await press(page, 'Wait')
    await press(page, 'Close')
    await page.getByRole('button', { name: 'Buy BTC', disabled: true }).waitFor()
    expect(findOrders(exchange)).toHaveLength(1)
  },
)

journey(
  'the review of an order at market follows the price until it is sent, and ends with what was paid, however late that is known',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await page.goto('/goToPair/ETH/USD')
    await press(page, 'Buy')
    await press(page, 'Limit')
    await page.getByText('Market', { exact: true }).last().click()
    await page.getByLabel('ETH amount').fill('0.1')
    await press(page, 'Buy ETH')
    await page.getByText('Market buy').waitFor()
    const review = page.getByRole('dialog').last()
    exchange.change({ prices: { 'ETH/USD': 2000 } })
    await review.getByText(/The price has changed by/).waitFor()
    await review
      .getByText(/\$(1,9|2,0)\d\d/)
      .first()
      .waitFor()
    exchange.change({ lag: 5000 })
    await confirm(page)
    await page.getByText('Order placed').waitFor()
    await review
      .getByText(/^\$(19|20)\d\.\d\d/)
      .first()
      .waitFor()
    expect(await review.innerText()).not.toContain('~')
  },
)

journey(
  'a refused order says why, stays in the ticket and can be sent again',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    await reviewOrder(page, ['BTC', 'USD'], ['0.01', '50000'])
    exchange.change({ refuse: [{ ...ORDER, status: 400, error: 'Order:Insufficient funds' }] })
    await confirm(page)
    await page.getByText('Not enough funds').waitFor()
    expect(await page.getByLabel('BTC amount').inputValue()).toBe('0.01')
    await press(page, 'Buy BTC')
    await confirm(page)
    await page.getByText('Order placed').waitFor()
    // What was said of the first try doesn't stand above the success.
    await page.getByText('Not enough funds').waitFor({ state: 'detached', timeout: 1000 })
  },
)

journey(
  'an order waits for the second factor, and goes out once with it',
  { user: 'noah' },
  async ({ page, exchange }) => {
    await reviewOrder(page, ['BTC', 'GBP'], ['0.001', '30000'])
    await confirm(page)
    // Without a code the order stays where it was.
    const code = page.getByLabel('Code', { exact: true })
    await code.waitFor()
    await page.goBack()
    await confirm(page)
    await code.fill(exchange.codeOf('noah') ?? '')
    await press(page, 'Continue')
    await page.getByText('Order placed').waitFor()
    expect(findOrders(exchange)).toHaveLength(1)
  },
)

journey(
  'an order of an ended session is not sent, and its user is told so',
  { user: 'maya', expected: /status of 401/ },
  async ({ page, exchange }) => {
    await reviewOrder(page, ['BTC', 'USD'], ['0.01', '50000'])
    exchange.change({ endSessions: 'expired' })
    await confirm(page)
    // The end may also be noticed by another request, before the order goes out or while it is on its way.
    await page.getByText(/This order wasn’t placed|wasn’t sent|can’t tell yet whether this went/).waitFor()
    expect(findOrders(exchange)).toEqual([])
  },
)
