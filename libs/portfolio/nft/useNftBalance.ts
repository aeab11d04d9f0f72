import { useSelector } from 'react-redux'
import { DEFAULT_QUOTE_CURRENCY } from '@veltra/market-data/constants'
import type { ConversionFunctions } from '../balances/conversion'
import { userNftBalancesSelector } from '../balances/selectors'

/** What the user's collectibles are worth in their currency. */
export const useNftBalance = ({ getConvertedPriceToAppCurrency }: ConversionFunctions) =>
  useSelector(userNftBalancesSelector) * (getConvertedPriceToAppCurrency(DEFAULT_QUOTE_CURRENCY) ?? 0)
