import { useDispatch, useSelector } from 'react-redux'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { setLeverage, setOrderType } from '@veltra/order-form/draft/actions'
import { maxLeverageOfOrderFormSelector } from '@veltra/orders/form/margin'
import {
  assetPairIdSelector,
  leverageSelector,
  viewedMarginTermsSelector,
} from '@veltra/order-form/draft/selectors'
import type { MarginAction } from '../routes'

/** Makes the order one with margin, once the user has seen what that means. */
export const useRequestMargin = () => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const pair = useSelector(assetPairIdSelector)
  const highestLeverage = useSelector(maxLeverageOfOrderFormSelector)
  const hasSeenTerms = useSelector(viewedMarginTermsSelector)
  const hasLeverage = useSelector(leverageSelector) !== null
  // An order that got its margin on the other side can still go without.
  const hasMarginChoice = !useSelector(isSMv2EnabledSelector) && (highestLeverage !== null || hasLeverage)

  const requestMargin = (action: MarginAction) => {
    if (!hasMarginChoice || highestLeverage === null) return
    if (!hasSeenTerms) {
      navigate(Routes.MarginTermsPanel, { action })
      return
    }
    dispatch(setLeverage(pair, highestLeverage))
    if (action === 'settle') dispatch(setOrderType(pair, 'settle-position'))
  }
  return { hasMarginChoice, requestMargin }
}
