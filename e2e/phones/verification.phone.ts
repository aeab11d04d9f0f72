import { isAndroid } from '../../libs/platform/os'
import { signIn } from './account'
import { onPhone } from './phone'

const OLGA = {
  id: 'AA00000001TRADER',
  username: 'olga',
  password: 'green-window-84!',
  email: 'olga@example.com',
  country: 'DE',
  firstName: '',
  lastName: '',
  city: '',
  birthday: '',
  created: 0,
  past: [],
}

onPhone('a new user tells the exchange who they are', async ({ phone, exchange }) => {
  const { press, type } = phone
  exchange.accounts.push(OLGA)
  await signIn(phone, OLGA.username, OLGA.password)
  await press('Go to Markets')
  await press('Verify your identity')
  await press('Verify now')
  await type('Phone number', '3012345678')
  await press('Continue')
  await type('First name', 'Olga')
  await type('Last name', 'Brandt')
  await press('Continue')
  await press('Date of birth')
  // The system's own dialog closes itself.
  if (!isAndroid) await press('Done')
  await press('Continue')
  await type('Street and number', 'Elm 1')
  await type('City', 'Berlin')
  await type('Postcode', '10115')
  await press('Continue')
  const isTold = () =>
    exchange.requests.some(({ method, path }) => method === 'PUT' && path === '/account/profile')
  while (!isTold()) await new Promise(next => setTimeout(next, 50))
})
