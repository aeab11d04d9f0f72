import { expect } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'
import { openAsset } from './money'

/** As the sandbox writes them. */
const createInvoice = (bitcoins: string, made = Math.floor(Date.now() / 1000)) =>
  `lnbc${Buffer.from(`${bitcoins} ${made}`).toString('hex')}`

journey(
  'an invoice is paid over Lightning once its user has seen what it asks for',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    await openAsset(page, 'Bitcoin')
    await press(page, 'Withdraw')
    await page.getByText('Lightning', { exact: true }).last().click()

    const field = page.getByLabel('Lightning invoice')
    await field.fill(createInvoice('0.001', 1_700_000_000))
    await page.getByText('This invoice has expired.').waitFor()
    await field.fill(createInvoice('3'))
    await page.getByText(/asks for 3 BTC, but you can withdraw 0\.\d+ BTC at most/).waitFor()
    await field.fill(createInvoice('0.000005'))
    await page.getByText(/asks for too little/).waitFor()
    const invoice = createInvoice('0.001')
    await field.fill(`LIGHTNING:${invoice.toUpperCase()}`)
    await page.getByText('0.00100000 BTC').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Next')

    await page.getByText('Taken from your balance').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Confirm')
    // Nothing leaves before the user has answered.
    await page.getByText(/Confirm the withdrawal there/).waitFor()
    expect(await page.getByText('Payment sent').count()).toBe(0)
    await page.request.get(exchange.url + exchange.mails.at(-1)?.path)
    await page.getByText('Payment sent').waitFor()
    await press(page, 'View history')
    await page.getByText('-0.00100500 BTC').last().waitFor()
    const sent = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/withdrawals')
    expect(sent.map(({ body }) => body)).toEqual([expect.objectContaining({ amount: '0.001', asset: 'XBT' })])
  },
)
