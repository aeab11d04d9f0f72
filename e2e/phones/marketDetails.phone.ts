import { signIn } from './account'
import { onPhone } from './phone'

onPhone('a price of a market’s book goes into an order', async ({ phone }) => {
  const { press, see } = phone
  // She has no order of her own beside those of the book.
  await signIn(phone, 'grace', 'maple-harvest-26!')
  await press('Market List Item BTC USD')
  await press('Select chart type')
  await press('Line')
  await press('Select studies')
  await press('Relative Strength Index')
  await press('Depth')
  await press('Market trades')
  await press('Order book')
  await press('None')
  await press('1000')
  await press(/^\$\d+,000\.0$/)
  await see('Price in USD')
  await see(/^(Buy|Sell) BTC$/)
})
