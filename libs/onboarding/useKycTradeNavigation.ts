import { toCome } from '@veltra/framework/toCome'

interface KycTradeNavigation {
  /** The user has something to answer, or to wait for, before the next trade. */
  isTradingBlocked: boolean
  /** Opens what holds the user back. */
  navigateToKycFlow: () => void
}

const NOTHING_DUE: KycTradeNavigation = { isTradingBlocked: false, navigateToKycFlow: () => undefined }

export const useKycTradeNavigation = toCome('The questions that hold trading back', () => NOTHING_DUE)
