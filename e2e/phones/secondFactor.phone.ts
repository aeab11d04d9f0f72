import { Secret, TOTP } from 'otpauth'
import { signIn } from './account'
import { clipboard } from './native/expoModules'
import { onPhone } from './phone'

onPhone('an account gets a second factor, which the next sign-in asks for', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await signIn(phone)
  await press('Go to Account')
  await press(/^Security/)
  await press(/^Second factor/)
  await press('Set up app')
  await press('Copy setup key')
  await press('Continue')
  await type('Code', new TOTP({ secret: Secret.fromBase32(clipboard.text) }).generate())
  await press('Continue')
  await see('You’re protected')
  await press('Continue')
  await press('Show setup key')
  await press('I’ve stored it')
  await press('Back')
  await press('Back')

  await press('Sign out')
  await see('Sign out?')
  await press('Sign out')
  await press('Sign in')
  await type('Email or username', 'maya')
  await type('Password', 'sunny-market-42!')
  await press('Sign in')
  await type('Code', exchange.codeOf('maya') ?? '')
  await press('Continue')
  await see('Create a passcode')
})
