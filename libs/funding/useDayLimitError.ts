import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isBeyondDay, useLimitPrice } from './dayLimit'
import { loadDepositLimits } from './deposits/actions'
import { depositLimitsForAssetSelector } from './deposits/selectors'
import { useDepositLimitText } from './useDepositLimitText'

/** Says of a deposit that it is too much for a day. The exchange would do so only once it is confirmed. */
export const useDayLimitError = (assetName: string, amount: string) => {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(loadDepositLimits(assetName)), [dispatch, assetName])
  const limits = useParameterizedSelector(depositLimitsForAssetSelector, { assetName })
  const price = useLimitPrice(assetName)
  const { limitText } = useDepositLimitText(assetName, { defaultToFormattedLimit: true })
  return limits && Number(amount) && isBeyondDay(limits, Number(amount), price) ? limitText : undefined
}
