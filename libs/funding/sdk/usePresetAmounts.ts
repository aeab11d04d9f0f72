import { useMemo } from 'react'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { NumberInput } from '@veltra/framework/NumberValue'
import { getPresetAmount, getPresetTotal, type Preset } from '../methods/amounts'
import { useCalculateWithdrawalFee } from './useCalculateWithdrawalFee'

interface PresetOptions {
  /** How much the user has of the coin. */
  limit?: NumberInput | null
  method: WithdrawalMethod
  maxDecimals: number
  /** Asks the exchange for the fee. */
  isQuoted?: boolean
}

/** What arrives when a share of all that the user has is withdrawn. */
export const usePresetCryptoWithdrawalAmount = ({
  preset,
  limit,
  method,
  maxDecimals,
  isQuoted = false,
}: PresetOptions & { preset: Preset }) => {
  const total = useMemo(() => getPresetTotal(preset, limit), [preset, limit])
  const { data } = useCalculateWithdrawalFee({
    method: isQuoted ? method : undefined,
    amount: total,
    feeIncluded: true,
  })
  return getPresetAmount({ total, method, maxDecimals, fee: data?.feeAmount })
}

export const useMaxCryptoWithdrawalAmount = (options: PresetOptions) =>
  usePresetCryptoWithdrawalAmount({ ...options, preset: '100%' })

/** The exchange is asked only for the fees of `selectedPercentages`, by default of all. */
export const useAllPresetCryptoWithdrawalAmounts = ({
  selectedPercentages = ['100%', '75%', '50%', '25%'],
  ...options
}: Omit<PresetOptions, 'isQuoted'> & { selectedPercentages?: readonly Preset[] }) => {
  const withQuote = (preset: Preset) => ({
    ...options,
    preset,
    isQuoted: selectedPercentages.includes(preset),
  })
  return {
    percent25: usePresetCryptoWithdrawalAmount(withQuote('25%')),
    percent50: usePresetCryptoWithdrawalAmount(withQuote('50%')),
    percent75: usePresetCryptoWithdrawalAmount(withQuote('75%')),
    percent100: usePresetCryptoWithdrawalAmount(withQuote('100%')),
  }
}
