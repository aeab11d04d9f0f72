import { useDispatch, useSelector } from 'react-redux'
import { setLeverage, setPostOnly } from '@veltra/order-form/draft/actions'
import { assetPairIdSelector, leverageSelector, postOnlySelector } from '@veltra/order-form/draft/selectors'
import { SwitchOptionView } from '@veltra/order-form/rows/SwitchOptionView'
import { maxLeverageOfOrderFormSelector } from '@veltra/orders/form/margin'
import { TOOLTIP } from './tooltip'

export const ToggleMarginRow = () => {
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const highestLeverage = useSelector(maxLeverageOfOrderFormSelector)
  const hasLeverage = !!useSelector(leverageSelector)
  return (
    <SwitchOptionView
      label="CreateTrade.enableMargin"
      isActive={hasLeverage}
      disabled={!hasLeverage && highestLeverage === null}
      onChange={() => dispatch(setLeverage(pair, hasLeverage ? null : highestLeverage))}
      testID="marginSwitch"
    />
  )
}

export const PostOnlyRow = () => {
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const isPostOnly = useSelector(postOnlySelector)
  return (
    <SwitchOptionView
      label="CreateTrade.postOnly"
      tooltip="CreateTrade.tooltip.postOnly"
      {...TOOLTIP}
      isActive={isPostOnly}
      onChange={() => dispatch(setPostOnly(pair, !isPostOnly))}
      testID="postOnlySwitch"
    />
  )
}
