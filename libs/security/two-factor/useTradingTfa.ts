import { useEffect, useState } from 'react'
import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { createPromptOwnership } from './promptOwner'
import './routes'
import { tradingTfaService } from './tradingTfaService'

const usePromptOwnership = createPromptOwnership()

/** The method by which the account protects trading, and `TfaId.Trade`. */
export interface TradingTfaRequest {
  method: TfaMethod
  action: TfaId
}

interface UseTradingTfa {
  /** May get an empty code. */
  onReceivedCode: (code: string) => void
  /** The exchange has refused the code. */
  onTfaError?: () => void
  /** The user has left the prompt without a code. */
  onTfaCancel?: () => void
  enabled?: boolean
}

/**
 * Asks for the second factor of an order. The handlers hear only of the prompt that this very screen has opened, so that
 * one code never sends two orders.
 */
export const useTradingTfa = ({ onReceivedCode, onTfaError, onTfaCancel, enabled = true }: UseTradingTfa) => {
  const { take, isOwner } = usePromptOwnership()
  const [isError, setIsError] = useState<boolean>()

  const receive = useEffectEvent((code: string) => {
    if (isOwner()) onReceivedCode(code)
  })
  const refuse = useEffectEvent((isRefused: boolean) => {
    if (!isOwner()) return
    setIsError(isRefused)
    if (isRefused) onTfaError?.()
  })
  const cancel = useEffectEvent(() => {
    if (isOwner()) onTfaCancel?.()
  })

  useEffect(() => {
    if (!enabled) return
    const { codeSubject, errorSubject, cancelSubject } = tradingTfaService
    const subscriptions = [
      codeSubject.subscribe(code => receive(code)),
      errorSubject.subscribe(isRefused => refuse(isRefused)),
      cancelSubject.subscribe(() => cancel()),
    ]
    return () => subscriptions.forEach(subscription => subscription.unsubscribe())
  }, [enabled])

  return {
    /** Whether the last code was refused; absent before the first answer. */
    isError,
    openTradingTfa: (request: TradingTfaRequest) => {
      take()
      dismissKeyboard()
      navigationService.navigate(Routes.TradingTfaInput, { ...request })
    },
  }
}
