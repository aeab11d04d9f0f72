import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { setOrderFormAssetPairId } from '@veltra/order-form/draft/actions'
import { assetPairIdSelector } from '@veltra/order-form/draft/selectors'
import { useTicketMarket } from './useTicketMarket'

/**
 * Makes the form of the screen's market the current one again whenever the user returns to the screen: another screen may
 * have changed an order of another market meanwhile. Tells whether it is the current one.
 */
export const useCurrentPair = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { base, quote, instrument } = useTicketMarket()
  const pair = base + quote
  useFocusEffect(
    useCallback(() => {
      if (!instrument && assetPairIdSelector(getState()) !== pair) dispatch(setOrderFormAssetPairId(pair))
    }, [dispatch, getState, instrument, pair]),
  )
  return useSelector(assetPairIdSelector) === pair || !!instrument
}
