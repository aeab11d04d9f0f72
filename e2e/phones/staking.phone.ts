import { expect } from '@jest/globals'
import { signIn } from './account'
import { onPhone } from './phone'

onPhone(
  'an asset and a term are chosen, and a stake is sent once and added to',
  async ({ phone, exchange }) => {
    const { activate, press, see, type } = phone
    await signIn(phone)
    await press('Go to Balances')
    await press('Total rewards')
    await press('Earn')
    // The screens below have the same names, and show until these are drawn.
    await see('Choose an asset')
    await press('Solana')
    await see('Choose a term')
    await press(/^Flexible/)
    await type('Amount in SOL', '1')
    await press('Review')
    await activate('Swipe to confirm')
    await see('You are staking')
    const stakes = exchange.requests.filter(
      ({ method, path }) => method === 'POST' && path.endsWith('allocate'),
    )
    expect(stakes.map(({ path, body }) => [path, body])).toEqual([
      ['/earn/strategies/ESSOL-INSTANT/allocate', { amount: '1' }],
    ])
    await press('Done')
    await press('Flexible')
    await press('Stake more')
    await type('Amount in SOL', '0.5')
    await press('Review')
    await see('Swipe to confirm')
  },
)
