import type { NumberInput } from '@veltra/framework/NumberValue'
import { getPresetAmount, getPresetTotal } from '@veltra/funding/methods/amounts'
import type { FeeSchedule } from '@veltra/funding/methods/fees'

interface Most {
  /** Absent or 0: none. Who has nothing left can't withdraw, which callers see to. */
  limit?: NumberInput | null
  method?: FeeSchedule
  maxDecimals: number
}

/** The largest amount of a coin that can arrive, so that it and its fee stay within the limit. */
export const getMaxCryptoWithdrawalAmount = ({ limit, method = {}, maxDecimals }: Most) =>
  getPresetAmount({ total: getPresetTotal('100%', limit), method, maxDecimals })
