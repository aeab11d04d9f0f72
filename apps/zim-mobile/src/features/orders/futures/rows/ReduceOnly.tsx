import { useEffect, useRef, useState } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { setFuturesOrderReduceOnly, submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderReduceOnlySelector,
  futuresCreateOrderActiveInstrumentSelector,
  isActiveFuturesFormClosingSelector,
} from '@veltra/futures/orderForm/selectors'
import { SwitchOptionView } from '@veltra/order-form/rows/SwitchOptionView'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const isSubmittingSelector = createLoadingSelector(submitFuturesOrder)

/** An order that closes a position can do nothing else until it is sent, also where it has taken the place of an open draft. */
const useLock = () => {
  const isClosing = useSelector(isActiveFuturesFormClosingSelector)
  const isSubmitting = useSelector(isSubmittingSelector)
  const [lock, setLock] = useState({ isClosing, isSubmitting, isOn: isClosing })
  if (lock.isClosing !== isClosing) {
    setLock({ isClosing, isSubmitting, isOn: isClosing })
  } else if (lock.isSubmitting !== isSubmitting) {
    setLock({ ...lock, isSubmitting, isOn: lock.isOn && isSubmitting })
  }
  return lock.isOn
}

/** A form that is left lets its next order do anything again. */
const useClearOnLeave = () => {
  const store = useStore<RootState>()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const clear = useEffectEvent(() => {
    const instrument = futuresCreateOrderActiveInstrumentSelector(store.getState())
    timer.current = setTimeout(() => {
      const state = store.getState()
      const { closingForm, orderForms } = state.futuresCreateOrder
      // Once its order is placed, the form is cleared as a whole. One that closes a position never does anything else.
      if (!instrument || isSubmittingSelector(state) || closingForm?.instrument === instrument) return
      // The ticket may have turned to another market by now.
      if (orderForms[instrument]?.reduceOnly) store.dispatch(setFuturesOrderReduceOnly(instrument, false))
    })
  })
  useEffect(() => {
    // React takes a component away and brings it back at once while developing; the order must stay as it is then.
    clearTimeout(timer.current)
    return () => clear()
  }, [])
}

/** Keeps the order from opening a position, or turning one around. */
export const ReduceOnly = () => {
  const dispatch = useDispatch()
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector) ?? ''
  const isReduceOnly = useSelector(activeFuturesCreateOrderReduceOnlySelector) ?? false
  const isLocked = useLock()
  useClearOnLeave()
  return (
    <SwitchOptionView
      label="CreateFuturesTrade.reduceOnly"
      tooltip="CreateFuturesTrade.tooltip.reduceOnly"
      tooltipEvent="Futures Order Form - Help disclosure pressed"
      product="futures"
      testID="FuturesReduceOnly"
      isActive={isReduceOnly}
      disabled={isLocked}
      onChange={() => dispatch(setFuturesOrderReduceOnly(instrument, !isReduceOnly))}
    />
  )
}
