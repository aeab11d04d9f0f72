import i18next from 'i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { numberWriterSelector } from '@veltra/app-shared/formatting/selectors'
import type { RootState } from '@veltra/framework/state'
import { parseFuturesSymbol } from '@veltra/market-data/parseSymbol'
import type { OrderTerms } from '@veltra/order-form/sentOrders/OrderTerms'

/** An order by its terms, as it was sent or as the exchange has it: "Buy 0.5 BTC @ Limit 50,000". */
export const describeOrder = (
  { tradeType, orderType, base, quote, size, isInQuote, price, price2 }: OrderTerms,
  market: string,
  state: RootState,
) => {
  const write = numberWriterSelector(state)
  const contract = parseFuturesSymbol(market)?.marketDescription
  const coin = [getCommonAssetName(base), contract].filter(Boolean).join(' ')
  const prices = [price, price2].flatMap(text => {
    // The distance of a trailing stop: "+5%".
    const number = Number(text ?? 0)
    return number === 0 ? [] : [Number.isNaN(number) ? text : write(number)]
  })
  const terms = [i18next.t(`OrderDetail.orderType.${orderType}`, ''), prices.join(', ')].filter(Boolean)
  return [
    i18next.t(`OrderDetail.direction.${tradeType}`),
    isInQuote ? `${coin}, ${write(size)} ${getCommonAssetName(quote)}` : `${write(size)} ${coin}`,
    ...(terms.length > 0 ? ['@', ...terms] : []),
  ].join(' ')
}
