import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { confirmTfa } from '@veltra/security/state/actions'
import { confirmTfaSuccessfulSelector } from '@veltra/security/state/selectors'
import { loadAccountSettings } from '@veltra/user-account/actions'
import { mainTfaMethodSelector } from '@veltra/user-account/tradingProtection'

const isConfirmingSelector = createLoadingSelector(confirmTfa)

/** The first factor of an account counts once the settings tell of it, or can't be had. */
const isDoneSelector = (state: RootState) =>
  !!confirmTfaSuccessfulSelector(state) &&
  (!!mainTfaMethodSelector(state) || getLoading(state, loadAccountSettings).hasFailed)

/** Shows the exchange that the new second factor works, and goes on when it does. */
export const useTfaConfirmation = ({ event, next }: { event: string; next: Routes }) => {
  const dispatch = useDispatch()
  const { resetTo } = useNavigation()
  const isFocused = useIsFocused()
  const isDone = useSelector(isDoneSelector)
  const isConfirming = useSelector(isConfirmingSelector)
  const isConfirmed = !!useSelector(confirmTfaSuccessfulSelector)
  useBlockScreenWhileLoading(isConfirming)

  const goOn = useEffectEvent(() => {
    trackEvent(event)
    resetTo(next)
  })
  useEffect(() => {
    if (isDone && isFocused) goOn()
  }, [isDone, isFocused])

  return { isBusy: isConfirming || isConfirmed, confirm: (code: string) => dispatch(confirmTfa(code)) }
}
