import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a futures position is closed, and an order makes another', async ({ phone }) => {
  const { activate, press, see, type } = phone
  await signIn(phone)
  await press('Go to Trades')
  await press('Positions (5)')
  await press('Perp')
  await press('Close position')
  // The way it goes depends on what the market did before.
  await press(/^(Buy|Sell) SOL Perp$/)
  await activate('Swipe to confirm')
  await press('Done')
  await press('Back')
  await see('Positions (4)')

  await press('Go to Markets')
  await press('Market List Item BTC USD Perp')
  await press('Buy')
  await press('Limit')
  await press('Market')
  await type('BTC amount', '0.1')
  await press('Buy BTC Perp')
  await activate('Swipe to confirm')
  await press('Done')
  // Whichever way a position went before.
  await press('Positions (4)')
  await see('Long BTC')
})
