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
import { useAfterPaste } from './useAfterPaste'
import { useCloseControl } from './useCloseControl'

export const useTradingTfaInput = ({ method, action, error }: ParamsOf<Routes.TradingTfaInput>) => {
  const { goBack, replace } = useNavigation()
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
  const submitSoon = useAfterPaste(submit)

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
    submitPasted: (code: string) => {
      if (!usedCodes.includes(code)) submitSoon(code)
    },
    closeControl: useCloseControl(() => {
      trackEvent(`TFA Trading ${method} Back`)
      goBack()
    }),
    openRecovery: () => replace(Routes.SecurityStack, { screen: Routes.SelfRecovery }),
  }
}
