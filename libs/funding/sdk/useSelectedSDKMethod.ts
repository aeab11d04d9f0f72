import { useEffect, useMemo } from 'react'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { readDecimal } from '../methods/decimals'
import { calculateStaticFundingFees } from '../methods/fees'
import { getFlowSpecificInfo } from '../methods/flowSpecificInfo'
import { getFundingSDKMethod, type MethodSurroundings } from '../methods/getFundingSDKMethod'
import { FundingAmountType } from '../methods/kinds'
import { calculateMaxAndMinLimits } from '../methods/limits'
import type {
  FundingChoice,
  FundingFees,
  FundingLimits,
  FundingSDKMethod,
  OnDemandValue,
} from '../methods/types'
import { useCalculateWithdrawalFee } from './useCalculateWithdrawalFee'

/** Fees of coins change with their networks, so the exchange counts them. */
const getQuotedMethod = ({ inputAmountType, models }: FundingSDKMethod) =>
  inputAmountType === FundingAmountType.Net && models.assetInfo
    ? (models.method as WithdrawalMethod)
    : undefined

/** Its limits hold the fees that the exchange has counted. */
const useMethodWithLimits = (
  listed: FundingSDKMethod | undefined,
  surroundings: MethodSurroundings | undefined,
  plaidSchema: FundingChoice['plaidSchema'],
) => {
  const method = listed && getQuotedMethod(listed)
  const bounds = useMemo(
    () => method && surroundings && calculateMaxAndMinLimits({ ...surroundings, methodModel: method }),
    [method, surroundings],
  )
  const least = useCalculateWithdrawalFee({ method, amount: bounds?.minAmount, feeIncluded: true })
  const most = useCalculateWithdrawalFee({ method, amount: bounds?.maxAmount, feeIncluded: true })

  return useMemo(() => {
    if (!listed || !surroundings) return undefined
    const quotes = [least.data, most.data]
    const getNetAmount = (total: NumberValue) => quotes.find(quote => quote?.inputAmount.eq(total))?.netAmount
    const sdkMethod = getFundingSDKMethod(listed.models.method, {
      ...surroundings,
      plaidSchema,
      getNetAmount,
    })
    const isLoading = sdkMethod.calculatedLimits.isLoading || least.isLoading || most.isLoading
    return { ...sdkMethod, calculatedLimits: { ...sdkMethod.calculatedLimits, isLoading } }
  }, [listed, surroundings, plaidSchema, least.data, most.data, least.isLoading, most.isLoading])
}

const isWithin = (amount: NumberValue, { minAmount, maxAmount }: FundingLimits) =>
  !(minAmount && amount.lt(minAmount)) && !(maxAmount && amount.gt(maxAmount))

/** For the amount that the user has typed. */
const useFees = (sdkMethod: FundingSDKMethod | undefined, inputAmount: string | undefined) => {
  const amount = useMemo(() => readDecimal(inputAmount), [inputAmount])
  const limits = sdkMethod?.calculatedLimits.data
  const isQuoted = amount && limits && isWithin(amount, limits)
  const quote = useCalculateWithdrawalFee({
    method: isQuoted ? getQuotedMethod(sdkMethod) : undefined,
    amount,
    feeIncluded: false,
  })

  const calculatedFees = useMemo((): OnDemandValue<FundingFees> => {
    const assetInfo = sdkMethod?.models.assetInfo
    if (!amount || !assetInfo || quote.isLoading) return { isLoading: quote.isLoading }
    if (quote.data) return { data: quote.data, isLoading: false }
    const { mode, models } = sdkMethod
    const { isFiat, fundingDecimals } = assetInfo
    const counted = calculateStaticFundingFees({
      mode,
      isFiat,
      methodModel: models.method,
      amount,
      fundingDecimals,
    })
    return { data: { ...counted, feeTokenExpired: quote.isStale || undefined }, isLoading: false }
  }, [sdkMethod, amount, quote.data, quote.isLoading, quote.isStale])
  return { calculatedFees, isStale: quote.isStale }
}

interface Selection extends Pick<FundingChoice, 'inputAmount' | 'plaidSchema'> {
  /** The chosen method, as it stands in the list of all. */
  listed?: FundingSDKMethod
  surroundings?: MethodSurroundings
  /** Loads the methods again. */
  refetch: () => unknown
}

/** The chosen method with all that only a single one needs to know. */
export const useSelectedSDKMethod = ({ listed, surroundings, refetch, ...inputs }: Selection) => {
  const sdkMethod = useMethodWithLimits(listed, surroundings, inputs.plaidSchema)
  const { calculatedFees, isStale } = useFees(sdkMethod, inputs.inputAmount)

  // The fee can be pinned again only with what the exchange says of the method now.
  useEffect(() => {
    if (isStale) void refetch()
  }, [isStale, refetch])

  return useMemo((): FundingSDKMethod | undefined => {
    if (!sdkMethod) return undefined
    const { flowKey, models } = sdkMethod
    const flowSpecificInfo = getFlowSpecificInfo(flowKey, models.method, models.accountSettings)
    return { ...sdkMethod, calculatedFees, flowSpecificInfo }
  }, [sdkMethod, calculatedFees])
}
