import { memo, useEffect } from 'react'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useIsFuturesPositionClosed } from '@veltra/futures/hooks/positions'
import {
  hasOpenPositionTransactionByIdSelector,
  isLoadingFistTimeOpenBundledPositionsSelector,
  isLoadingFistTimeOpenPositionsSelector,
  isOpenBundledPositionExistingByAssetSelector,
} from '@veltra/margin/positions/selectors'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** Closes the screen of a position that is gone. What the user has opened above it stays. */
const useNavigateBackWhenPositionNonExistent = (exists: boolean) => {
  const leave = useEffectEvent(useLeaveScreen())
  useEffect(() => {
    if (!exists) leave()
  }, [exists])
}

/** For a screen that shows the position of a market, alone or in tabs. It keeps what it last saw until the user is gone. */
export const CheckPositionExists = memo(() => {
  const params = useParams<Routes.OpenPositionNavigator | Routes.OpenSingleBundledPositionDetail>()
  const { assetPairId: assetId = '' } = 'params' in params ? params.params : params
  const isLoading = useSelector(isLoadingFistTimeOpenBundledPositionsSelector)
  const isKnown = useParameterizedSelector(isOpenBundledPositionExistingByAssetSelector, { assetId })
  useNavigateBackWhenPositionNonExistent(isLoading || isKnown)
  return null
})

/** For a screen that shows one position among several of a market, or one that speaks of the position of a future. */
export const CheckPositionTransactionExists = memo(() => {
  const { transactionId = '', instrument } = useParams<Routes.OpenSinglePositionDetail>()
  const isOpen = useParameterizedSelector(hasOpenPositionTransactionByIdSelector, { transactionId })
  const isLoading = useSelector(isLoadingFistTimeOpenPositionsSelector)
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const isFutureClosed = useIsFuturesPositionClosed(instrument ?? '')
  useNavigateBackWhenPositionNonExistent(instrument ? isSignedIn && !isFutureClosed : isOpen || isLoading)
  return null
})
