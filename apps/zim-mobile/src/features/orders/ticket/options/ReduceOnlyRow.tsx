import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { setReduceOnly } from '@veltra/order-form/draft/actions'
import {
  assetPairIdSelector,
  orderTypeSelector,
  reduceOnlySelector,
  sideFormPurposeSelector,
  tradeTypeSelector,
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
  const isForced = useSelector(orderTypeSelector) === 'settle-position' || isReducing

  const side = useSelector(tradeTypeSelector)
  const isClosing = useSelector(sideFormPurposeSelector) === 'closing'
  const reducingSide = useRef(isReduceOnly ? side : undefined)

  const follow = useEffectEvent(() => {
    if (isForced) reducingSide.current = side
    // Once its position has gone, an order that was to close it would open the opposite one.
    const isKept = isClosing && reducingSide.current === side
    if (!isKept && isReduceOnly !== isForced) dispatch(setReduceOnly(pair, isForced))
  })
  useEffect(() => follow(), [isForced, side])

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
