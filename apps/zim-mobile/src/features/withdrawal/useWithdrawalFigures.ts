import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingMode } from '@veltra/funding/fundingMode'
import { calculateStaticFundingFees } from '@veltra/funding/methods/fees'
import { readDecimal, ZERO } from '@veltra/funding/methods/decimals'
import { useFundingSDKFeatureFlagTyped } from '@veltra/funding/sdk/flags'
import { sdkPublicStore$ } from '@veltra/funding/sdk/stores'
import { setFundingSDKState } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { useFundingSelectedSDKMethod } from '@veltra/funding/sdk/useFundingSDKStore'
import { assetSelector, isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { useNavigation } from '@veltra/navigation/useNavigation'

const MONEY_DECIMALS = 2

interface Withdrawal {
  assetId: string
  /** As the user enters it: what arrives of a coin, what leaves the account of a currency. */
  amount: string
  method?: WithdrawalMethod
}

/** Has the exchange asked for the fee of this very withdrawal, for as long as its screen shows. */
const useFeeQuestion = ({ assetId, amount, method }: Withdrawal) => {
  const methodName = method?.name
  const { isInFront } = useNavigation()
  useFocusEffect(
    useCallback(() => {
      if (!methodName) return undefined
      const choice = {
        mode: FundingMode.Withdraw,
        asset: getCommonAssetName(assetId),
        network: undefined,
        method: methodName,
        inputAmount: amount || undefined,
      }
      // A screen that closes above this one forgets its own amount, and with it that of this one. One that opens above has
      // another question before this one hears that it is covered; the two would go on correcting each other for ever.
      const subscription = sdkPublicStore$.subscribe(() => {
        if (isInFront()) setFundingSDKState(choice)
      })
      return () => subscription.unsubscribe()
    }, [isInFront, assetId, amount, methodName]),
  )
}

/**
 * What a withdrawal costs, what leaves the account and what arrives. The form and the review both ask here, so they can't
 * say different things. No figures until the exchange has named the fee that it will hold to.
 */
export const useWithdrawalFigures = ({ assetId, amount, method }: Withdrawal) => {
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const fundingDecimals =
    useParameterizedSelector(assetSelector, { assetName: assetId })?.funding_decimals ?? MONEY_DECIMALS
  useFeeQuestion({ assetId, amount, method })
  const selected = useFundingSelectedSDKMethod()
  const isPinned = useFundingSDKFeatureFlagTyped('enableFeePinning') === true && !isFiat
  const entered = readDecimal(amount) ?? ZERO

  if (!isPinned || entered.isZero()) {
    const figures =
      method &&
      calculateStaticFundingFees({
        mode: FundingMode.Withdraw,
        isFiat,
        feeIncluded: isFiat,
        methodModel: method,
        amount: entered,
        fundingDecimals,
      })
    return { isFiat, fundingDecimals, figures, feeToken: undefined, isLoading: false, error: undefined }
  }
  const isOwn = selected?.asset === getCommonAssetName(assetId) && selected.name === method?.name
  const { data, isLoading = true, error } = (isOwn && selected.calculatedFees) || {}
  const figures = !isLoading && data?.inputAmount.eq(entered) ? data : undefined
  // Where the exchange couldn't be asked, the fee was counted by the rates of the method, to which their own token holds it.
  const feeToken =
    figures && (figures.feeToken ?? (selected?.models.method as WithdrawalMethod | undefined)?.fee_token)
  return { isFiat, fundingDecimals, figures, feeToken, isLoading: !figures && !error, error }
}
