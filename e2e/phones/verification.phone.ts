import { expect } from '@jest/globals'
import { isAndroid } from '../../libs/platform/os'
import { createStranger } from '../stranger'
import { signIn } from './account'
import { files } from './native/expoModules'
import { onPhone } from './phone'

onPhone(
  'a new user tells the exchange who they are, and sends their documents',
  async ({ phone, exchange }) => {
    const { press, see, type } = phone
    const stranger = createStranger()
    exchange.accounts.push(stranger)
    await signIn(phone, stranger.username, stranger.password)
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

    await press('Identity card')
    await press('Take a picture')
    await press('Take photo')
    await press('Use it, and turn over')
    await press('Take photo')
    await press('Use this picture')
    await press('Utility bill')
    await press('Choose a file')
    await see('bill.pdf')
    await press('Send')
    await press('Continue')
    await press('Take a picture')
    await press('Take photo')
    await press('Use this picture')
    await see('Thank you, we have it all')
    await press('Done')
    await see('Go to Markets')
    expect([...files]).toEqual([])
    const uploads = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/documents')
    expect(uploads.map(({ body }) => body)).toEqual([
      { type: '1', sub_type: '13', back_sub_type: '14', front: 'picture.jpg', back: 'picture.jpg' },
      { type: '2', sub_type: '31', front: 'bill.pdf' },
      { type: '3', sub_type: '89', front: 'picture.jpg' },
    ])
  },
)
