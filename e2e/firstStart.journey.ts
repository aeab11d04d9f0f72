import { journey } from './journey'

journey(
  'a first start without the exchange tells so, and goes on when it is back',
  async ({ page, exchange }) => {
    const alert = page.getByRole('dialog', { name: 'Markets are not available' })
    const price = page.getByTestId('price').first()
    await exchange.stop()
    await page.goto('/')
    await alert.waitFor()

    await alert.getByRole('button', { name: 'Try again' }).click()
    await alert.waitFor({ state: 'hidden' })
    await alert.waitFor()

    await exchange.start()
    await alert.getByRole('button', { name: 'Try again' }).click()
    await price.waitFor()
  },
)
