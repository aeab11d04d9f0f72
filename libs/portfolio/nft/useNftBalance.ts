import { useSelector } from 'react-redux'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import type { ConversionFunctions } from '../balances/conversion'
import { userNftBalancesSelector } from '../balances/selectors'

/** What the user's collectibles are worth in their currency; absent until it can be told. */
export const useNftBalance = ({ getConvertedPriceToAppCurrency }: ConversionFunctions) => {
  const dollars = useSelector(userNftBalancesSelector)
  const price = getConvertedPriceToAppCurrency(DEFAULT_QUOTE_CURRENCY)
  return dollars === null || price === null ? undefined : dollars * price
}
