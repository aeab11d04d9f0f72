import { useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Figure } from '@veltra/framework/sum'
import { mayHaveFuturesAccountSelector } from '@veltra/futures/slice/access'
import type { ConversionFunctions } from '../balances/conversion'
import { havePricesFailedSelector, portfolioBalanceFuturesHasErrorSelector } from '../balances/errorStates'
import { useFuturesBalance, type FuturesBalance } from './useFuturesBalance'

const NO_WALLET: FuturesBalance = { value: 0, pnl: 0 }

/** The futures wallet as a part of the portfolio. Who has no account at the venue has nothing there. */
export const useFuturesFigure = (conversionFunctions: ConversionFunctions) => {
  const mayHaveWallet = useSelector(mayHaveFuturesAccountSelector)
  const hasFailed = useSelector(portfolioBalanceFuturesHasErrorSelector)
  const havePricesFailed = useSelector(havePricesFailedSelector)
  const balance = useFuturesBalance(conversionFunctions) ?? (mayHaveWallet ? undefined : NO_WALLET)
  const figure: Figure = {
    value: balance && new NumberValue(balance.value).add(balance.pnl).toNumber(),
    hasFailed: (hasFailed || havePricesFailed) && mayHaveWallet,
  }
  return { figure, futuresBalance: balance?.value, futuresPnl: balance?.pnl }
}
