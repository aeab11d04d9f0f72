import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a user looks up the fees, and disconnects a phone that got lost', async ({ phone }) => {
  const { press, see } = phone
  await signIn(phone)
  await press('Go to Account')
  await press(/^maya/)
  await press('Fees')
  await see('Your 30-day trading volume')
  await press('Futures fees')
  await see('0.0125 %')
  await press('Close')
  await press('Back')

  await press('Devices')
  await press(/^Maya’s iPhone/)
  await press('Disconnect')
  await press('Disconnect all')
  await see('2 connected devices')
})
