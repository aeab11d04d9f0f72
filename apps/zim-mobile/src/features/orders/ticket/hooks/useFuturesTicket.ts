import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import {
  setFuturesOrderFormActiveInstrument,
  setFuturesOrderFormIsClosed,
  setFuturesOrderFormIsOpen,
} from '@veltra/futures/orderForm/actions'
import { futuresCreateOrderActiveInstrumentSelector } from '@veltra/futures/orderForm/selectors'

/** Limits and margin of a futures order are followed only while its form is the one that the user sees. */
export const useFuturesTicket = (instrument?: string) => {
  const { dispatch, getState } = useStore<RootState>()
  useFocusEffect(
    useCallback(() => {
      if (!instrument) return undefined
      if (futuresCreateOrderActiveInstrumentSelector(getState()) !== instrument) {
        dispatch(setFuturesOrderFormActiveInstrument(instrument))
      }
      dispatch(setFuturesOrderFormIsOpen())
      return () => void dispatch(setFuturesOrderFormIsClosed())
    }, [dispatch, getState, instrument]),
  )
}
