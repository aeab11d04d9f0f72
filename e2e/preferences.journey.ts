import type { Page } from 'playwright-core'
import { enter, press } from './account'
import { journey, phone, type Scene } from './journey'

const row = (page: Page, market: string) =>
  page.getByTestId('markets').getByLabel(`Market List Item ${market}`)
const setting = (page: Page, name: string) => page.getByRole('button', { name })
const choice = (page: Page, name: string) => page.getByRole('radio', { name })

/** Another device, on which the same user has just signed in. */
async function openSecondPhone({ page, exchange }: Scene) {
  const context = await page
    .context()
    .browser()!
    .newContext({ baseURL: exchange.url, ...phone })
  page.once('close', () => void context.close())
  const second = await context.newPage()
  await enter({ page: second, exchange }, 'maya')
  return second
}

/** Stars a coin against the dollar, and waits until the account knows. */
async function star(page: Page, code: string) {
  await page.getByRole('search').click()
  await page.getByPlaceholder('Code or name').fill(code)
  const saved = page.waitForResponse(response => !!response.request().postData()?.includes(`${code}/USD`))
  await press(page, `Add to favorites ${code} USD`)
  await saved
}

const openCurrencies = async (page: Page) => {
  await page.goto('/goToAccountSettings')
  await setting(page, 'App currency').click()
}

journey('favourites, currency and language are the same on both phones', { user: 'maya' }, async scene => {
  const { page, exchange } = scene
  exchange.change({ lag: 500 })
  const second = await openSecondPhone(scene)
  await star(page, 'SOL')
  await openCurrencies(page)
  await choice(page, 'EUR').click()
  await setting(page, 'App currency EUR').waitFor()
  await setting(page, 'App language').click()
  await choice(page, 'Deutsch').click()
  await page.getByText('Märkte').first().waitFor()

  await second.goto('/')
  await second.getByText('Märkte').first().waitFor()
  await row(second, 'SOL USD').waitFor()
  await second.getByText('EUR', { exact: true }).first().waitFor()
})

journey(
  'two phones that change the same at once agree in the end, though one is offline',
  { user: 'maya' },
  async scene => {
    const { page } = scene
    const second = await openSecondPhone(scene)
    await Promise.all([star(page, 'SOL'), star(second, 'ADA')])

    await Promise.all([page, second].map(openCurrencies))
    await second.context().setOffline(true)
    const refused = second.waitForEvent('requestfailed', request => request.url().includes('/preferences'))
    await choice(second, 'GBP').click()
    await refused
    await setting(second, 'App currency USD').waitFor()
    // The phone shows the new currency before the account has it.
    const saved = page.waitForResponse(
      response => !!response.request().postData()?.includes('global.display_currency'),
    )
    await choice(page, 'EUR').click()
    await saved
    await second.context().setOffline(false)
    await setting(second, 'App currency EUR').waitFor()

    for (const phone of [page, second]) {
      await phone.goto('/')
      await row(phone, 'SOL USD').waitFor()
      await row(phone, 'ADA USD').waitFor()
    }
  },
)
