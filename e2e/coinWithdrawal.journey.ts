import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enterCode, press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { expectNoWayBack, openAsset, openHistory, receive } from './money'

const ADDRESS = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq'

const withdrawalsOf = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === 'POST' && path === '/withdrawals')

async function openWithdrawal(page: Page, coin: string) {
  await openAsset(page, coin)
  await press(page, 'Withdraw')
}

async function openNewAddress(page: Page, coin = 'Bitcoin') {
  await openWithdrawal(page, coin)
  if (coin === 'Bitcoin') {
    await page.getByText('Choose a network').waitFor()
    await page.getByText(coin, { exact: true }).last().click()
  }
  await press(page, 'Add address')
}

/** From the balance to the amount, by an address that the exchange asks about in a mail. */
async function addAddress({ page, exchange }: Scene, coin = 'Bitcoin', address = ADDRESS) {
  await openNewAddress(page, coin)
  const field = page.getByLabel('Wallet address')
  await field.fill('x')
  await press(page, 'Next')
  await page.getByText(`This isn’t a valid ${coin} address.`).waitFor()
  await field.fill(address)
  await expectNoBarriers(page)
  await press(page, 'Next')
  await page.getByLabel('Description').fill('Cold wallet')
  await press(page, 'Next')
  await page.getByText(/^Confirm your \w+ address$/).waitFor()
  await page.request.get(exchange.url + exchange.mails.at(-1)?.path)
  await page.getByLabel('Amount to withdraw').waitFor()
}

async function review(page: Page, amount: string) {
  await page.getByLabel('Amount to withdraw').fill(amount)
  await press(page, 'Next')
  await page.getByText('Taken from your balance').waitFor()
}

journey(
  'a coin goes to a new address once, for the fee that the form, the review and the history name',
  { user: 'maya', expected: /status of [45]00/ },
  async scene => {
    const { page, exchange } = scene
    await addAddress(scene)
    await page.getByText('0.00000500 BTC').waitFor()
    await expectNoBarriers(page)
    await page.getByLabel('Amount to withdraw').fill('5')
    await page.getByText(/^The most you can enter/).waitFor()
    await review(page, '0.01')
    await page.getByText(ADDRESS, { exact: true }).last().waitFor()
    expect(await page.getByTestId('withdrawAmount').textContent()).toContain('0.01000000')
    expect(await page.getByTestId('withdrawFee').textContent()).toContain('0.00000500')
    expect(await page.getByTestId('withdrawTotal').textContent()).toContain('0.01000500')
    await expectNoBarriers(page)
    const error = 'Funding:Funding method is stale'
    exchange.change({ refuse: [{ method: 'POST', path: '/withdrawals', error }] })
    await press(page, 'Confirm')
    await page.getByText(/The fee has changed/).waitFor()
    await press(page, 'Go back')

    // The form asks for the fee of "0.010", the review for that of "0.01".
    await page.getByLabel('Amount to withdraw').fill('0.010')
    await press(page, 'Next')
    await page.getByText('Taken from your balance').waitFor()
    // The list of addresses may be loaded anew at the same moment.
    const refused = { method: 'GET', path: '/withdrawals/addresses', status: 500 }
    exchange.change({ refuse: [refused, refused, refused] })
    await press(page, 'Confirm')
    await page.getByText(/^The exchange didn’t answer/).waitFor()
    exchange.change({ refuse: [], delay: 1500 })
    await press(page, 'Try again')
    // Nobody leaves while the money is on its way: they wouldn't hear what became of it, and might send it again.
    await page.locator('[aria-busy=true]').waitFor()
    await page.goBack()
    exchange.change({ delay: 0 })
    await page.getByText('Withdrawal started').waitFor()
    await expectNoBarriers(page)

    await expectNoWayBack(page)
    await openHistory(page)
    await page.getByText('-0.01000500 BTC').first().click()
    await page.getByText('0.0000050000 BTC').last().waitFor()
    await page.getByRole('button', { name: ADDRESS }).waitFor()
    const sent = withdrawalsOf(exchange)
    expect(sent).toHaveLength(2)
    expect(sent.at(-1)?.body).toMatchObject({
      asset: 'XBT',
      amount: '0.01',
      name: 'Cold wallet',
      fee_included: false,
      fee_token: expect.any(String),
    })
  },
)

journey(
  'after a lost answer the review is gone, and the history tells that the money has left',
  { user: 'maya', expected: /net::ERR_|status of 400/ },
  async scene => {
    const { page, exchange } = scene
    await addAddress(scene)
    // Counted by the app then, but the exchange has to hold to it all the same.
    await page.route(/withdrawals\/fee/, route => route.abort())
    await review(page, '0.01')
    exchange.change({ lag: 3000, lose: [{ method: 'POST', path: '/withdrawals' }] })
    await press(page, 'Confirm')
    await page.getByText('We don’t know whether your withdrawal was sent').waitFor()
    await page.getByRole('button', { name: 'Confirm', exact: true }).waitFor({ state: 'detached' })
    await press(page, 'Go to history')
    // The page that has sent it is gone, and the next one goes on looking.
    await page.reload()
    await page.getByText('Your withdrawal has started').waitFor()
    await press(page, 'Go to history')
    await page.getByText('-0.01000500 BTC').first().waitFor()
    expect(withdrawalsOf(exchange).map(({ body }) => body)).toEqual([
      expect.objectContaining({ fee_token: expect.any(String) }),
    ])
  },
)

journey(
  'a wrong code sends nothing, and the prompt takes the right one',
  { user: 'noah', expected: /status of 40\d/ },
  async scene => {
    const { page, exchange } = scene
    await receive(scene, { user: 'noah', asset: 'LTC', amount: '2' }, 'Litecoin')
    await addAddress(scene, 'Litecoin', 'ltc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq')
    await review(page, '0.5')
    await press(page, 'Confirm')
    await enterCode(page, '000000')
    await page.getByText(/code .*(wrong|right|correct)/i).waitFor()
    await enterCode(page, exchange.codeOf('noah'))
    await page.getByText('Withdrawal started').waitFor()
    expect(withdrawalsOf(exchange)).toHaveLength(2)
  },
)

journey(
  'an address is saved for the network that was chosen for it, also above a withdrawal over another one',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    const save = async (network: string, address: string) => {
      await page.getByRole('button', { name: new RegExp(`^${network}`) }).click()
      await page.getByLabel('Wallet address').fill(address)
      await press(page, 'Next')
      await page.getByLabel('Description').fill(`On ${network}`)
      await press(page, 'Next')
      await page.getByText('Confirm your USDT address').waitFor()
    }
    await openWithdrawal(page, 'Tether USD')
    await press(page, 'Add address')
    await save('Ethereum', '0x52908400098527886E0F7030069857D2E4169EE7')
    await page.request.get(exchange.url + exchange.mails.at(-1)?.path)
    await openWithdrawal(page, 'Tether USD')
    await page.getByText('On Ethereum', { exact: true }).last().click()
    await page.getByText('Change', { exact: true }).last().click()
    await press(page, 'Manage addresses')
    await press(page, 'Add address')
    await save('Tron', 'TJRabPrwbZy45sbavfcjinPJC18kjpRTv8')
    const saved = exchange.requests.filter(
      ({ method, path }) => method === 'POST' && path === '/withdrawals/addresses',
    )
    expect(saved.map(({ body }) => body)).toEqual(
      ['Ethereum', 'Tron'].map(network => expect.objectContaining({ method: `Tether USD (${network})` })),
    )
  },
)

journey(
  'a name goes to the address that was typed last, also after the browser’s way back and forward',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    const field = page.getByLabel('Wallet address')
    const name = page.getByLabel('Description')
    await openNewAddress(page)
    await field.fill('1BvBMSEYstWetqTFn5Au4m4GFg7xJaNVN2')
    await press(page, 'Next')
    await name.waitFor()
    await page.goBack()
    await name.waitFor({ state: 'detached' })
    await field.fill(ADDRESS)
    await page.goForward()
    await name.waitFor({ state: 'detached' })
    await press(page, 'Next')
    await page.getByText(ADDRESS, { exact: true }).waitFor()
    await name.fill('Cold wallet')
    await press(page, 'Next')
    await page.getByText('Confirm your BTC address').waitFor()
    const saved = exchange.requests.find(
      ({ method, path }) => method === 'POST' && path === '/withdrawals/addresses',
    )
    expect(saved?.body).toMatchObject({ name: 'Cold wallet', info: { address: ADDRESS } })
  },
)
