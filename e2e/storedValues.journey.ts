import { expect } from 'vitest'
import { journey } from './journey'

/** As texts in the records: of another kind, of the right kind with the wrong content, and cut off. */
const WRONG = ['null', '7', '"text"', '[null]', '[{}]', '{"a":null}', '{"a":{}}', '{"cut']

journey('the app opens whatever another release has stored', { user: 'maya' }, async ({ page }) => {
  // Without a stored answer the app may ask for it again.
  await page.addLocatorHandler(page.getByText('Not now'), button => button.click())
  for (const value of WRONG) {
    await page.evaluate(wrong => {
      for (const [key, record] of Object.entries(localStorage as Record<string, string>)) {
        if (!key.includes('persist:') || key.endsWith('authReducer')) continue
        const fields = Object.entries(JSON.parse(record) as Record<string, string>)
        const spoiled = fields.map(([field, text]) => [field, field === '_persist' ? text : wrong])
        localStorage.setItem(key, JSON.stringify(Object.fromEntries(spoiled)))
      }
    }, value)
    await page.goto('/')
    for (const tab of ['Trades', 'Balances', 'Account', 'Markets']) {
      await page.getByLabel(`Go to ${tab}`).click()
      expect(await page.getByText('Something went wrong').count(), `${tab} with ${value}`).toBe(0)
    }
  }
})
