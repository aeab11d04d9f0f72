import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a Canadian certifies what kind of investor he is, and sees what he may buy', async ({ phone }) => {
  const { press, see } = phone
  await signIn(phone, 'remy', 'golden-canyon-51!')
  await press('Go to Account')
  await press('remy')
  await see('Not certified')
  await press('Client certification')
  await press('Eligible investor')
  await press('Submit')
  await see('100,000 CAD')
  await press('Confirm')
  await see('Eligible investor')
  await press('Client certification')
  await see(/^Has your situation changed/)
})
