import { useStore } from 'react-redux'
import { TfaId } from '@veltra/api/enumerations'
import { storeUsedTFACode } from '@veltra/authentication/zimAuth'
import type { RootState } from '@veltra/framework/state'
import { useTradingTfa } from '@veltra/security/two-factor/useTradingTfa'
import {
  hasTradingTfaForOrderCreationSelector,
  tradeTfaMethodSelector,
} from '@veltra/user-account/tradingProtection'

interface TradingCodeOptions {
  /** Runs with the code, or at once without one where the account asks for none. */
  onReady: (code?: string) => void
  /** The prompt opens. */
  onAsk?: () => void
  /** The user has left the prompt without a code. */
  onCancel?: () => void
  enabled?: boolean
}

/** Gets the second factor for placing or changing an order, where the account asks for one. */
export const useTradingCode = ({ onReady, onAsk, onCancel, enabled }: TradingCodeOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  const { openTradingTfa } = useTradingTfa({
    enabled,
    onTfaCancel: onCancel,
    onReceivedCode: code => {
      if (!code) return
      // A password serves every order, a code only one.
      if (tradeTfaMethodSelector(getState()) !== 'password') {
        dispatch(storeUsedTFACode({ code, action: TfaId.Trade }))
      }
      onReady(code)
    },
  })
  return () => {
    const method = tradeTfaMethodSelector(getState())
    if (!method || !hasTradingTfaForOrderCreationSelector(getState())) return onReady()
    onAsk?.()
    openTradingTfa({ method, action: TfaId.Trade })
  }
}
