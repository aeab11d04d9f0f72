import { onPhone } from '../phone'

onPhone('a stranger opens an account, activates it and is signed in', async ({ phone, exchange }) => {
  const { press, see, type } = phone
  await press('Go to Account')
  await press('Create account')
  await type('Email', 'olga')
  await press('@proton.me')
  await press('Continue')
  await press('Suggest a password')
  await press('Continue')
  await press(/^Country/)
  await type('Search', 'germ')
  await press('Germany')
  await press('Create account')
  await see('Check your email')
  await type('Code', exchange.mails.at(-1)?.code ?? '')
  await see('Your account is ready')
  await press('Later')
  await see('Verify later?')
  await press('Later')
  await press('Go to Account')
  await see('o•••@proton.me')
})
