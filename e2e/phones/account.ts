import type { Phone } from './phone'

/** Signs in from the first screen, and protects the app with a passcode. */
export async function signIn({ press, type }: Phone, username = 'maya', password = 'sunny-market-42!') {
  await press('Go to Account')
  await press('Sign in')
  await type('Email or username', username)
  await type('Password', password)
  await press('Sign in')
  await type('Create a passcode', '135790')
}
