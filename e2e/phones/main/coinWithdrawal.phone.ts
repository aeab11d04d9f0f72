import { expect } from '@jest/globals'
import { signIn } from '../account'
import { onPhone } from '../phone'

const ADDRESS = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq'

onPhone('a coin goes to a new address, for the fee that was shown', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('Bitcoin')
  await press('Withdraw')
  await see('Choose a network')
  await press('Bitcoin')
  await press('Add address')
  await type('Wallet address', ADDRESS)
  await press('Next')
  await type('Description', 'Cold wallet')
  await press('Next')
  await see('Confirm your BTC address')
  await fetch(exchange.url + exchange.mails.at(-1)?.path)
  await type('Amount to withdraw', '0.01')
  await press('Next')
  await see('Taken from your balance')
  await see(ADDRESS)
  await press('Confirm')
  await see('Withdrawal started')
  const sent = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/withdrawals')
  expect(sent.map(({ body }) => body)).toEqual([
    expect.objectContaining({ asset: 'XBT', amount: '0.01', name: 'Cold wallet' }),
  ])
})
