import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enter, press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { street, tellWhoYouAre } from './newAccount'

/** Has the exchange ask Maya something before she signs in. */
async function askMaya(scene: Scene, ...questionnaires: string[]) {
  for (const questionnaire of questionnaires) {
    const data = { user: 'maya', questionnaire }
    const answer = await scene.page.request.post(`${scene.exchange.url}/sandbox/verification`, { data })
    expect(answer.ok()).toBe(true)
  }
  await enter(scene, 'maya')
}

const choose = (page: Page, option: string) => page.getByText(option, { exact: true }).last().click()
const type = (page: Page, text: string) => page.getByRole('textbox').last().fill(text)

/** Two screens in a row may have the same button. */
async function goOn(page: Page, next: string | RegExp) {
  await press(page, 'Continue')
  await page.getByText(next).last().waitFor()
}

const findAnswers = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === 'PATCH' && path.startsWith('/kyc/flows/'))

/** What the browser itself says about answers that the exchange doesn't take. */
const REFUSED = /status of (400|503)/

journey(
  'answers open further questions, are reviewed, edited, refused and at last accepted',
  { expected: REFUSED },
  async scene => {
    const { page, exchange } = scene
    await askMaya(scene, 'purpose', 'appropriateness')
    exchange.change({ lag: 500 })
    await page.getByText('We have some questions').waitFor()
    await expectNoBarriers(page)
    await goOn(page, 'Where do you live?')
    await page.getByLabel('Street and number').fill('Elm 1')
    await page.getByLabel('City').fill('Hamburg')
    await page.getByLabel('Postcode').fill('20095')
    await goOn(page, 'What do you use your account for?')
    await choose(page, 'To pay others')
    await expectNoBarriers(page)
    await goOn(page, 'Which country do you send money to?')
    await goOn(page, 'Enter 2 characters or more.')
    await type(page, 'Spain')
    await goOn(page, 'Whom do you pay?')
    await choose(page, 'Companies')
    exchange.change({ refuse: [{ method: 'PATCH', status: 503 }] })
    await press(page, 'Continue')
    await press(page, 'Try again')
    await page.getByText('Thank you for your answers').waitFor()
    await expectNoBarriers(page)
    expect(findAnswers(exchange).at(-1)?.body).toMatchObject({
      address1: 'Elm 1',
      account_purpose: { category: 'payments', receiver_country: 'Spain', receiver_kind: 'company' },
    })

    await press(page, 'Done')
    await page.getByText('Does investing suit you?').waitFor()
    await goOn(page, 'How much do you know')
    await choose(page, 'I’m new to it')
    await goOn(page, 'What do you want to do here?')
    await choose(page, 'Something else')
    await type(page, 'Learn')
    await goOn(page, 'How many euros')
    await type(page, '500')
    await goOn(page, 'How much could you lose')
    await choose(page, 'Nothing')
    await goOn(page, 'Check your answers')
    await expectNoBarriers(page)
    await choose(page, 'Monthly deposits')
    await page.getByRole('button', { name: 'Confirm' }).waitFor()
    await press(page, 'Back')
    await choose(page, 'Experience')
    await choose(page, 'I invest regularly')
    await press(page, 'Confirm')
    await choose(page, 'More often')
    await press(page, 'Confirm')
    await page.getByText('Trades a year').waitFor()
    await press(page, 'Send answers')
    await page.getByText('Your answers don’t meet the rules').waitFor()
    await press(page, 'Try again')
    await choose(page, 'Bearable loss')
    await choose(page, 'All that I invest')
    await press(page, 'Confirm')
    await press(page, 'Send answers')
    await page.getByText('Thank you for your answers').waitFor()
    expect(findAnswers(exchange).at(-1)?.body).toMatchObject({
      investment_experience: { category: 'much', yearly_trades: 'many' },
      investment_goals: ['Learn'],
      expected_monthly_deposits: 500,
      loss_tolerance: 'everything',
    })
    await press(page, 'Done')
    await page.getByText('Portfolio value').waitFor()
  },
)

journey(
  'who fails a test about the risks can take it again, and then trade',
  { expected: REFUSED },
  async scene => {
    const { page } = scene
    await askMaya(scene, 'investorCategory')
    await page.getByText('BTC/USD').first().click()
    await press(page, 'Buy')
    await page.getByText('Only invest what you can afford to lose').waitFor()
    await expectNoBarriers(page)
    await goOn(page, 'Before you trade')
    await goOn(page, 'Choose what')
    await choose(page, 'Experienced investor')
    await goOn(page, 'You say that you’re an experienced investor')
    await expectNoBarriers(page)
    await press(page, 'Yes, that’s me')
    await press(page, 'Start the test')
    await choose(page, 'It always grows in the end')
    await goOn(page, 'Who pays you back')
    await choose(page, 'Probably nobody')
    await goOn(page, 'How much of your savings')
    await choose(page, 'A small part at most')
    await goOn(page, 'Not all your answers were right')
    await expectNoBarriers(page)
    expect(await page.getByRole('img', { name: 'Wrong' }).count()).toBe(1)
    await press(page, 'Try again')
    await choose(page, 'It may fall to nothing')
    await page.getByText('This is your last try for now').last().waitFor()
    await goOn(page, 'Who pays you back')
    await goOn(page, 'How much of your savings')
    await goOn(page, 'You passed the test')
    await press(page, 'Done')
    await press(page, 'Buy')
    await page.getByLabel('Price in USD').waitFor()
  },
)

journey(
  'terms are accepted box by box, and only once when the answer gets lost',
  { expected: /net::ERR_/ },
  async scene => {
    const { page, exchange } = scene
    // Some questions have to wait then, and the terms must not wait with them.
    await page.route('**/account/settings', async route => {
      const { result, ...others } = await (await route.fetch()).json()
      await route.fulfill({ json: { ...others, result: { ...result, settings_lock: true } } })
    })
    await askMaya(scene, 'terms', 'socialSecurity')
    const boxes = page.getByRole('checkbox')
    await boxes.first().click()
    await expectNoBarriers(page)
    const agree = page.getByRole('button', { name: 'Continue' })
    expect(await agree.isDisabled()).toBe(true)
    await boxes.last().click()
    exchange.change({ lose: [{ method: 'PATCH' }] })
    await agree.click()
    await page.getByText('Portfolio value').waitFor()
    expect(findAnswers(exchange)).toHaveLength(1)
  },
)

journey('terms wait while a market is open, and come on the way back', async scene => {
  const { page } = scene
  await askMaya(scene, 'terms')
  await page.goto('/goToPair/BTC/USD')
  await press(page, 'Back')
  await page.getByRole('checkbox').first().waitFor()
})

journey('who has to prove again who they are can do nothing else first', async scene => {
  const { page } = scene
  await askMaya(scene, 'identity')
  await page.getByText('We have some questions').waitFor()
  expect(await page.getByLabel('Close').count()).toBe(0)
  await press(page, 'Continue')
  await page.getByText('What’s your phone number?').waitFor()
  expect(await page.getByLabel('Close').count()).toBe(0)
  const questions = page.getByText('We have some questions')
  for (const _press of [1, 2]) {
    await page.goBack()
    await questions.waitFor()
  }
  // The app goes forward again, which would abort a page that opens meanwhile.
  await page.waitForTimeout(1000)
  await page.goto('/')
  await questions.waitFor()

  await press(page, 'Continue')
  await tellWhoYouAre(page)
  await street(page).fill('Elm 1')
  await page.getByLabel('City').fill('Hamburg')
  await page.getByLabel('Postcode').fill('20095')
  await press(page, 'Continue')
  await page.getByText('We’re checking them.').waitFor()
  await press(page, 'Done')
  await page.getByText('Portfolio value').waitFor()
})
