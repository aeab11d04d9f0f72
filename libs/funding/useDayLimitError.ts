import { useDayLimit } from './dayLimit'
import { useDepositLimitText } from './useDepositLimitText'

/** Says of a deposit that it is too much for a day. The exchange would do so only once it is confirmed. */
export const useDayLimitError = (assetName: string, amount: string) => {
  const { isBeyond } = useDayLimit(assetName)
  const { limitText } = useDepositLimitText(assetName, { defaultToFormattedLimit: true })
  return Number(amount) && isBeyond(Number(amount)) ? limitText : undefined
}
