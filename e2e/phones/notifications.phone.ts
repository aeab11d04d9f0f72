import { signIn } from './account'
import { notificationAnswers } from './native/expoModules'
import { onPhone, until } from './phone'

notificationAnswers.now = { granted: false, canAskAgain: true }

onPhone('who allows notifications hears of an alert, and opens its market', async ({ phone, exchange }) => {
  const { press, see } = phone
  await signIn(phone)
  await press('Turn on')
  await until(() => exchange.requests.some(({ path }) => path === '/token/register'))
  exchange.setFaults({ prices: { 'BTC/USD': 50_000 } })
  await press('BTC/USD price alert')
  await see('Order book')
  await press('Back')

  await press('Alerts center')
  await see(/^Price at or below/)
  await see('Updates')
  await press(/^USDC can earn for you/)
  await see('Learn more about staking')
})
