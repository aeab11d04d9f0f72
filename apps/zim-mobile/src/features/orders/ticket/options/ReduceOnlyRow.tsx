import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { setReduceOnly } from '@veltra/order-form/draft/actions'
import {
  assetPairIdSelector,
  orderTypeSelector,
  reduceOnlySelector,
  sideFormPurposeSelector,
} from '@veltra/order-form/draft/selectors'
import { SwitchOptionView } from '@veltra/order-form/rows/SwitchOptionView'
import { isMarginOrderReducingPositionSelector } from '@veltra/orders/form/margin'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { TOOLTIP } from './tooltip'

/** An order against the open position can only make it smaller, so there is no choice. */
export const ReduceOnlyRow = () => {
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const isReduceOnly = useSelector(reduceOnlySelector)
  const isReducing = useSelector(isMarginOrderReducingPositionSelector)
  const isSettling = useSelector(orderTypeSelector) === 'settle-position'
  const isForced = isSettling || isReducing

  // What an earlier ticket was to reduce says nothing about this one. An order that closes a position does nothing else.
  const isClosing = useSelector(sideFormPurposeSelector) === 'closing'
  const begin = useEffectEvent(() => {
    if (isReduceOnly && !isReducing && !isClosing) dispatch(setReduceOnly(pair, false))
  })
  useEffect(() => begin(), [])

  // It stays so once its position has gone: sent then, it would open another one.
  const isMissing = isReducing && !isReduceOnly
  useEffect(() => {
    if (isMissing) dispatch(setReduceOnly(pair, true))
  }, [dispatch, pair, isMissing])

  const isOn = isForced || isReduceOnly
  return (
    <SwitchOptionView
      label="CreateTrade.reduceOnly"
      tooltip="CreateTrade.tooltip.reduceOnly"
      {...TOOLTIP}
      isActive={isOn}
      disabled={isForced}
      onChange={() => dispatch(setReduceOnly(pair, !isReduceOnly))}
      testID={isOn ? 'disableToggle' : 'enableToggle'}
    />
  )
}
