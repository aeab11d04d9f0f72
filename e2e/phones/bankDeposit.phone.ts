import { signIn } from './account'
import { onPhone } from './phone'

onPhone(
  'a deposit by bank transfer is sent to the details that are shown, and reported',
  async ({ phone }) => {
    const { press, see, type } = phone
    await signIn(phone)
    await press('Go to Balances')
    await press('Euro')
    await press('Deposit')
    await type('Euro amount', '100')
    await press('Next')
    await press('Bank transfer')
    await press('I understand')
    await press('My own account')
    await see(/^IE64/)
    await press('Copy: IBAN')
    await see('Copied: IBAN')
    await press('I made a deposit')
    await see('Thank you')
  },
)
