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

journey(
  'a later start without the exchange says so in the place of the markets',
  async ({ page, exchange }) => {
    const price = page.getByTestId('price').first()
    await page.goto('/')
    await price.waitFor()
    // It takes a few seconds to keep the markets for the next start.
    await page.waitForFunction(() => JSON.stringify(localStorage).includes('pairNamesGeorestricted'))

    await exchange.stop()
    await page.reload()
    const retry = page.getByRole('alert').getByRole('button', { name: 'Try again' })
    await retry.waitFor()

    await exchange.start()
    await retry.click()
    await price.waitFor()
  },
)
