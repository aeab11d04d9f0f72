import { signIn } from './account'
import { onPhone } from './phone'

onPhone('each part of the portfolio opens, and so does what happened to the money', async ({ phone }) => {
  const { closePanel, press, see } = phone
  await signIn(phone)
  await press('Go to Balances')
  await press('Spot')
  await see('Spot balance')
  await press('Back')
  await press('Margin')
  await see('Collateral value')
  await press('Back')
  await press('Futures')
  await see('Available margin')
  await press('Back')

  await press('View history')
  await press('Staked')
  await see('Reference ID')
  closePanel()
  await press('Futures')
  await press(/^Transfer/)
  await see('USD Transfer to futures')
})
