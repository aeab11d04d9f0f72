import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone(
  'euros come from a bank in Europe once the payment is approved there',
  async ({ phone, exchange }) => {
    const { activate, press, see, type } = phone
    await signIn(phone)
    await press('Go to Balances')
    await press('Euro')
    await press('Deposit')
    await type('Euro amount', '75')
    await press('Next')
    await press('Pay from your bank')
    await press('Berlin Savings Bank')
    await press('SEPA Instant')
    await press(/^Your money arrives in one or two business days/)
    await press('Review')
    await see('From your bank')
    await activate('Swipe to confirm')
    await see('Stand-in for Plaid')
    await press('Succeed')
    await see('Deposit initiated')
    const sent = exchange.requests.filter(({ path }) => path === '/deposits/plaid/request')
    expect(sent.map(({ body }) => body)).toEqual([
      expect.objectContaining({ amount: '75', asset: 'EUR', is_instant_sepa: false }),
    ])
  },
)
