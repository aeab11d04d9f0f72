import { useRoute } from '@react-navigation/native'
import { memo, useEffect, useEffectEvent, useRef } from 'react'
import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useHasFuturesPosition } from '@veltra/futures/hooks/positions'
import {
  hasOpenPositionTransactionByIdSelector,
  isLoadingFistTimeOpenBundledPositionsSelector,
  isLoadingFistTimeOpenPositionsSelector,
  openPositionByMarketSelector,
} from '@veltra/margin/positions/selectors'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Closes the screen of a position that is gone, once. */
export const useNavigateBackWhenPositionNonExistent = (exists: boolean) => {
  const { goBack, canGoBack } = useNavigation()
  const hasLeft = useRef(false)
  const leave = useEffectEvent(() => {
    if (hasLeft.current || !canGoBack()) return
    hasLeft.current = true
    goBack()
  })
  useEffect(() => {
    if (!exists) leave()
  }, [exists])
}

/** For a screen that shows the position of a market. */
export const CheckPositionExists = memo(() => {
  const { assetPairId } = useRoute().params as { assetPairId: string }
  const isLoading = useSelector(isLoadingFistTimeOpenBundledPositionsSelector)
  const hasPosition = !!useParameterizedSelector(openPositionByMarketSelector, { assetPairId })
  useNavigateBackWhenPositionNonExistent(isLoading || hasPosition)
  return null
})

/** For a screen that shows one position among several of a market, or that of a future. */
export const CheckPositionTransactionExists = memo(() => {
  const { transactionId = '', instrument } = useRoute().params as {
    transactionId?: string
    instrument?: string
  }
  const isOpen = useParameterizedSelector(hasOpenPositionTransactionByIdSelector, { transactionId })
  const isLoading = useSelector(isLoadingFistTimeOpenPositionsSelector)
  const hasFuture = useHasFuturesPosition(instrument ?? '')
  useNavigateBackWhenPositionNonExistent(instrument ? hasFuture : isOpen || isLoading)
  return null
})
