import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useDayLimit } from './dayLimit'
import { loadDepositLimits } from './deposits/actions'
import { useDepositLimitText } from './useDepositLimitText'

/** Says of a deposit that it is too much for a day. The exchange would do so only once it is confirmed. */
export const useDayLimitError = (assetName: string, amount: string) => {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(loadDepositLimits(assetName)), [dispatch, assetName])
  const { isBeyond } = useDayLimit(assetName)
  const { limitText } = useDepositLimitText(assetName, { defaultToFormattedLimit: true })
  return Number(amount) && isBeyond(Number(amount)) ? limitText : undefined
}
