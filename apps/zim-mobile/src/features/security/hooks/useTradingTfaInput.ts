import { useRef } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { useAskOnce } from '@veltra/navigation/useAskOnce'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isCodeMethod } from '@veltra/security/two-factor/tfaMethods'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { useTfaEntry } from '@veltra/security/two-factor/useTfaEntry'
import { useCloseControl } from './useCloseControl'

const PASTE_DELAY_IN_MS = 300

export const useTradingTfaInput = ({ method, action, error }: ParamsOf<Routes.TradingTfaInput>) => {
  const { goBack, replace, isInFront } = useNavigation()
  const { tfa, setTfa, usedCodes, isUsed, isSubmitDisabled } = useTfaEntry({ method, action })
  const isSettled = useRef(false)
  useAskOnce()

  const submit = (code: string) => {
    // One code sends one order, however often it is submitted.
    if (!code || isSettled.current) return
    isSettled.current = true
    tradingTfaService.onValidTfaCode(code)
    goBack()
  }

  // However the screen is left, the order must not wait for a code that never comes.
  useUnmount(() => {
    if (isSettled.current) return
    isSettled.current = true
    tradingTfaService.onTfaCancel()
  })

  return {
    isCode: isCodeMethod(method),
    tfa,
    setTfa,
    isRefused: !!error,
    isUsed,
    isSubmitDisabled,
    submit: () => submit(tfa),
    /** The user sees for a moment what was pasted, and may still close the prompt, which then moves away for a while. */
    submitPasted: (code: string) => {
      if (usedCodes.includes(code)) return
      setTimeout(() => {
        if (isInFront()) submit(code)
      }, PASTE_DELAY_IN_MS)
    },
    closeControl: useCloseControl(() => {
      trackEvent(`TFA Trading ${method} Back`)
      goBack()
    }),
    openRecovery: () => replace(Routes.SecurityStack, { screen: Routes.SelfRecovery }),
  }
}
