import type { Asset } from '@veltra/api/operations/marketRecords'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Wallet } from '../state/transfer'

type Balance = number | null | undefined

/** Gives the press that fills in all that can leave the source wallet, cut to what can be moved. */
export const useTransferMaxButtonPress =
  (
    asset: Pick<Asset, 'funding_decimals'> | undefined,
    spotBalance: Balance,
    futuresBalance: Balance,
    /** Where the money goes. */
    direction: Wallet,
    setAmount: (amount: string) => void,
    setError: (error?: string) => void,
  ) =>
  () => {
    setError()
    const balance = direction === 'futures' ? spotBalance : futuresBalance
    setAmount(
      balance ? new NumberValue(balance).withDecimals(asset?.funding_decimals ?? 0, true).toString() : '',
    )
  }
