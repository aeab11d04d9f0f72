import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a setting is changed in the account tab, and the user signs out there', async ({ phone }) => {
  const { press, see, turnOn } = phone
  await signIn(phone)
  await press('Go to Account')
  await press(/^maya/)
  await see(/^Member since/)
  await press('Back')

  await press('Settings')
  await turnOn('Enable hide balances on home screen')
  await see('Disable hide balances on home screen')
  await press('Back')

  await press('Sign out')
  await see('Sign out?')
  await press('Sign out')
  await see('Explore the app')
})
