import i18next from 'i18next'
import { useRef } from 'react'
import { useStore } from 'react-redux'
import { TfaId } from '@veltra/api/enumerations'
import { minutes } from '@veltra/app-shared/utils/time'
import { storeUsedTFACode } from '@veltra/authentication/zimAuth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import { useTradingTfa } from '@veltra/security/two-factor/useTradingTfa'
import {
  hasTradingTfaForOrderCreationSelector,
  tradeTfaMethodSelector,
} from '@veltra/user-account/tradingProtection'

interface TradingCodeOptions {
  /** The type of the action that sends it. */
  about: string
  /** Runs with the code, or at once without one where the account asks for none. */
  onReady: (code?: string) => void
  /** The prompt opens. */
  onAsk?: () => void
  /** The user has left the prompt without a code, or it came too late. */
  onCancel?: () => void
  enabled?: boolean
}

/** The market moves on while the prompt is open: whoever answers later has agreed to another price. */
const REVIEW_COUNTS_FOR_MS = minutes(2)

const askToConfirmAgain = (about: string) => {
  const texts = 'CreateTrade.OrderConfirmation.confirmedLongAgo'
  ToastService.show({
    title: i18next.t(`${texts}.title`),
    text: i18next.t(`${texts}.message`),
    tone: 'warning',
    about,
  })
}

/** Gets the second factor for placing or changing an order, where the account asks for one. */
export const useTradingCode = ({ about, onReady, onAsk, onCancel, enabled }: TradingCodeOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  const askedAt = useRef(0)
  const { openTradingTfa } = useTradingTfa({
    enabled,
    onTfaCancel: onCancel,
    onReceivedCode: code => {
      if (!code) return
      if (Date.now() - askedAt.current > REVIEW_COUNTS_FOR_MS) {
        askToConfirmAgain(about)
        return onCancel?.()
      }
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
    askedAt.current = Date.now()
    onAsk?.()
    openTradingTfa({ method, action: TfaId.Trade })
  }
}
