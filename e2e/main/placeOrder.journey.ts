import { expect } from 'vitest'
import { press } from '../account'
import { journey } from '../journey'
import { findOrders, reviewOrder } from '../money'

journey(
  'an order is reviewed, sent once, told as placed, and canceled',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await reviewOrder(page, ['BTC', 'USD'], ['0.01', '50000'])
    const swipe = page.getByRole('button', { name: 'Swipe to confirm', disabled: false })
    await swipe.evaluate((button: HTMLElement) => {
      button.click()
      button.click()
    })
    await page.getByText('Order placed').waitFor()
    await press(page, 'Done')
    expect(findOrders(exchange).map(({ body }) => body)).toEqual([
      expect.objectContaining({ pair: 'XBTUSD', direction: 'buy', volume: '0.01', price: '50000' }),
    ])

    await page.keyboard.press('Escape')
    await page.getByText('$50,000.0').last().click()
    await press(page, 'Cancel order')
    await page.getByText('Canceled', { exact: true }).last().waitFor()
  },
)
