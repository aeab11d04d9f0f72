import { toCome } from '@veltra/framework/toCome'

interface LimitTextOptions {
  /** The weekly limits of the express verification are in force. */
  expressTierWeeklyLimitsEnabled?: boolean
  /** What may be deposited within a period, counted in the asset. */
  max?: number
  periodHours?: number
  /** Without a maximum of its own, the text tells what the account may still deposit. */
  defaultToFormattedLimit?: boolean
}

/** How much of a currency can still be deposited: "Up to $5,000 daily". */
export const useDepositLimitText: (
  assetName: string,
  options?: LimitTextOptions,
) => { isLoading: boolean; limitText: string } = toCome('Texts of deposit limits', () => ({
  isLoading: false,
  limitText: '',
}))
