import { signIn } from './account'
import { onPhone } from './phone'

onPhone('money from a bank begins with a search, and an amount is asked for once', async ({ phone }) => {
  const { press, see, type } = phone
  await signIn(phone, 'remy', 'golden-canyon-51!')
  await press('Go to Balances')
  await press('Deposit')
  await see('In spot')
  await type('Search by name or code', 'swis')
  await press('Swiss Franc')
  await see('How to deposit by bank transfer')
  await press('I understand')
  await press('My own account')
  await see(/^LI21/)
  await press('I made a deposit')
  await press('Done')

  await press('Deposit')
  await type('Search by name or code', 'cad')
  await press('Canadian Dollar')
  await type('Canadian Dollar amount', '62,5')
  await press('Next')
  await press('Interac e-Transfer')
  await press('Review')
  await see(/62\.50/)
})
