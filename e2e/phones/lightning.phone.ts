import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

/** As the sandbox writes them. */
const INVOICE = `lnbc${Buffer.from(`0.001 ${Math.floor(Date.now() / 1000)}`).toString('hex')}`

onPhone('bitcoins are asked for over Lightning, and an invoice is paid', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('Bitcoin')
  await press('Deposit')
  await press('Lightning')
  await press('I understand')
  await type('Amount to deposit', '0.0007')
  await press('Create invoice')
  await press('Copy invoice')
  await see('Invoice copied')
  await press('Close')

  await press('Withdraw')
  await press('Lightning')
  await type('Lightning invoice', INVOICE)
  await press('Next')
  await see('Taken from your balance')
  await press('Confirm')
  await see(/Confirm the withdrawal there/)
  await fetch(exchange.url + exchange.mails.at(-1)?.path)
  await see('Payment sent')
  const sent = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/withdrawals')
  expect(sent.map(({ body }) => body)).toEqual([expect.objectContaining({ amount: '0.001', asset: 'XBT' })])
})
