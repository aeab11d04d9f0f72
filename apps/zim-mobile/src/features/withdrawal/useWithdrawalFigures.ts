import { useEffect, useMemo } from 'react'
import { useDispatch } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { FundingMode } from '@veltra/funding/fundingMode'
import { readDecimal, ZERO } from '@veltra/funding/methods/decimals'
import { calculateStaticFundingFees } from '@veltra/funding/methods/fees'
import { useFundingSDKFeatureFlagTyped } from '@veltra/funding/sdk/flags'
import { useCalculateWithdrawalFee } from '@veltra/funding/sdk/useCalculateWithdrawalFee'
import { loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { assetSelector, isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { useFreshFee } from './useFreshFee'

const MONEY_DECIMALS = 2

interface Withdrawal {
  assetId: string
  /** As the user enters it: what arrives of a coin, what leaves the account of a currency. */
  amount: string
  method?: WithdrawalMethod
  /** The exchange names no fee for an amount outside of them. */
  bounds?: Readonly<Record<'minimum' | 'maximum', NumberValue>>
}

/** The fee to which the exchange will hold, and the method by which it has been asked for. */
const useQuote = ({
  assetId,
  method,
  amount,
}: Pick<Withdrawal, 'assetId' | 'method'> & { amount: NumberValue }) => {
  const dispatch = useDispatch()
  const { isStale, ...quote } = useCalculateWithdrawalFee({ method, amount, feeIncluded: false })
  // It can be named again only by what the exchange says of the method now.
  useEffect(() => {
    if (isStale) dispatch(loadWithdrawalMethods(assetId, true))
  }, [dispatch, assetId, isStale])
  return quote
}

/**
 * What a withdrawal costs, what leaves the account and what arrives. The form and the review both ask here, so they can't
 * say different things. No figures until the exchange has named the fee that it will hold to.
 */
export const useWithdrawalFigures = ({ assetId, amount, method, bounds }: Withdrawal) => {
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const fundingDecimals =
    useParameterizedSelector(assetSelector, { assetName: assetId })?.funding_decimals ?? MONEY_DECIMALS
  const isPinned = useFundingSDKFeatureFlagTyped('enableFeePinning') === true && !isFiat
  useFreshFee(assetId, isPinned ? method?.fee_token : undefined)
  const entered = useMemo(() => readDecimal(amount) ?? ZERO, [amount])
  const isOutside = bounds !== undefined && (entered.lt(bounds.minimum) || entered.gt(bounds.maximum))
  const quote = useQuote({ assetId, method: isPinned && !isOutside ? method : undefined, amount: entered })

  const count = () =>
    method &&
    calculateStaticFundingFees({
      mode: FundingMode.Withdraw,
      isFiat,
      feeIncluded: isFiat,
      methodModel: method,
      amount: entered,
      fundingDecimals,
    })
  return {
    isFiat,
    figures: quote.isLoading ? undefined : (quote.data ?? count()),
    /** Holds the exchange to the fee, also to one that was counted by the rates of the method. */
    feeToken: isPinned ? method?.fee_token : undefined,
    isLoading: quote.isLoading,
  }
}
