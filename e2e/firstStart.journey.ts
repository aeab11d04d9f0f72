import type { Locator } from 'playwright-core'
import { journey } from './journey'

/** The app tries again by itself too, and may take the button away just before it is pressed. */
const pressUnlessThere = (button: Locator, result: Locator) => Promise.any([button.click(), result.waitFor()])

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
    await pressUnlessThere(alert.getByRole('button', { name: 'Try again' }), price)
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
    await pressUnlessThere(retry, price)
    await price.waitFor()
  },
)
