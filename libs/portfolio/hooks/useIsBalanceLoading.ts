// Part of the package's interface; the app's own screens don't call it.

import { useSelector } from 'react-redux'
import { AreBalancesReadySelector } from '../balances/selectors'

/** Whether a figure that is made of balances has to wait, for them or for what the caller knows of. */
export const useIsBalanceLoading = (isLoading: boolean) => useSelector(AreBalancesReadySelector) || isLoading
