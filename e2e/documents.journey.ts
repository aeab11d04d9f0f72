import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { EMAIL, openAccount, street, tellWhoYouAre } from './newAccount'

const takePicture = async (page: Page) => {
  await press(page, 'Take a picture')
  await press(page, 'Take photo')
}

const chooseFile = async (page: Page, button: string, name: string) => {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, button)])
  await chooser.setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
}

const findUploads = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === 'POST' && path === '/documents').map(({ body }) => body)

/** How often the app looks at the review. */
const PAUSE_IN_MS = 61_000

journey(
  'a new user sends pictures and files of their documents, and another of the one that is refused, until they are verified',
  { expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    const review = async (document: string, outcome: string) => {
      const data = { user: EMAIL, document, outcome }
      expect((await page.request.post(`${exchange.url}/sandbox/verification`, { data })).ok()).toBe(true)
    }
    await page.context().grantPermissions(['camera'])
    await page.clock.install()
    await openAccount({ page, exchange }, 'Germany')
    await press(page, 'Verify now')
    await tellWhoYouAre(page)
    await street(page).fill('Elm 1')
    await page.getByLabel('City').fill('Berlin')
    await page.getByLabel('Postcode').fill('10115')
    await press(page, 'Continue')

    await page.getByRole('checkbox', { name: 'Identity card' }).click()
    await expectNoBarriers(page)
    await takePicture(page)
    // As large as the camera can, for people have to read the small print.
    await page.waitForFunction(() => [...document.images].some(({ naturalWidth }) => naturalWidth === 3840))
    await press(page, 'Use it, and turn over')
    await press(page, 'Take photo')
    exchange.change({ lose: [{ method: 'POST', path: '/documents' }] })
    await press(page, 'Use this picture')
    await page.getByText('That didn’t work').waitFor()
    await press(page, 'Try again')

    await page.getByRole('checkbox', { name: 'Bank statement' }).click()
    await chooseFile(page, 'Choose a file', 'May.pdf')
    await page.getByText('May.pdf').waitFor()
    await expectNoBarriers(page)
    await chooseFile(page, 'Choose another file', 'June.pdf')
    await page.getByText('June.pdf').waitFor()
    await press(page, 'Send')
    // Or the exchange would accept it by itself before a slow browser is through.
    await vi.waitFor(() => review('Residence', 'in review'), 10_000)

    await press(page, 'Continue')
    await takePicture(page)
    await expectNoBarriers(page)
    await press(page, 'Use this picture')
    await page.getByText('Thank you, we have it all').waitFor()
    const file = expect.any(String)
    expect(findUploads(exchange)).toEqual([
      { type: '1', sub_type: '13', back_sub_type: '14', front: file, back: file },
      { type: '2', sub_type: '32', front: file },
      { type: '3', sub_type: '89', front: file },
    ])

    await review('Identity', 'accepted')
    await review('IDVerification', 'accepted')
    await review('Residence', 'refused as blurred')
    await press(page, 'Done')
    // What is still being loaded would run out of time.
    await page
      .getByText(/^In review|^Verification failed|^We couldn’t accept/)
      .first()
      .waitFor()
    await page.clock.fastForward(PAUSE_IN_MS)
    await page.getByText('We couldn’t accept your documents').click()
    await page.getByText('Your bank statement is blurred').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Send again')
    await page.getByRole('checkbox', { name: 'Bank statement' }).click()
    await chooseFile(page, 'Choose a file', 'July.pdf')
    await press(page, 'Send')
    await press(page, 'Done')
    await page.getByText('In review').waitFor()
    await review('Residence', 'accepted')
    await page.clock.fastForward(PAUSE_IN_MS)
    await page.getByText('In review').waitFor({ state: 'hidden' })
  },
)
