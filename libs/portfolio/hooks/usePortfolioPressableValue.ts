import { useDispatch, useSelector } from 'react-redux'
import { setHidePortfolioBalances } from '@veltra/app-shared/appState/actions'
import { hidePortfolioBalancesSelector } from '@veltra/app-shared/appState/selectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { triggerHaptic } from '@veltra/platform/haptics'

/** Hides the balances of the portfolio, or shows them again. */
export const usePortfolioPressableValue = ({ trackEventLocation }: { trackEventLocation: string }) => {
  const dispatch = useDispatch()
  const isHidden = useSelector(hidePortfolioBalancesSelector)
  const togglePortfolioBalancesVisibility = () => {
    trackEvent(isHidden ? 'Unhide balances' : 'Hide balances', { location: trackEventLocation })
    dispatch(setHidePortfolioBalances(!isHidden))
  }
  const onLongPress = () => {
    triggerHaptic(['impactLight', 'longPress'])
    togglePortfolioBalancesVisibility()
  }
  return { togglePortfolioBalancesVisibility, onLongPress }
}
