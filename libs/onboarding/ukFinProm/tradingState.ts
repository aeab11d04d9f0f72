import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState, Selector } from '@veltra/framework/state'
import {
  accountProfileCountrySelector,
  accountSettingsSelector,
  hasAccountFailedSelector,
  userCountrySelector,
} from '@veltra/user-account/identity'
import { accountCreationDateSelector } from '@veltra/user-account/selectors'
import { isPendingFlow, isProcessingFlow } from '../kyc/flowKinds'
import { kycFlowEnabledSelector, ukFinPromFlowsEnabledSelector } from '../state/flagSelectors'
import { kycFlowLoadedSelector, ukFinPromFlowSelector } from '../state/kycFlowSelectors'
import { getCoolOffEnd } from './coolOff'

/** Whether British rules on advertising let the user trade. */
export type KycTradingState =
  | 'active'
  /** A day has to pass after the account was opened. */
  | 'coolOff'
  /** The questions that are left can't be answered now. */
  | 'locked'
  /** Some questions are left. */
  | 'missingFlow'
  /** Nobody knows yet whether questions are left. */
  | 'unknown'

/** Undefined while the exchange has told neither the profile nor the settings. */
const countrySelector = (state: RootState) =>
  accountProfileCountrySelector(state) ?? accountSettingsSelector(state)?.country

const isBritish = (state: RootState) =>
  ukFinPromFlowsEnabledSelector(state) && countrySelector(state) === 'GB'

const isCoolingOff = (state: RootState) => {
  const created = accountCreationDateSelector(state)
  return isBritish(state) && created !== undefined && getCoolOffEnd(created) > Date.now()
}

/**
 * While the account loads, which takes a moment, nobody has to wait who may live anywhere. Where it can't be loaded, those wait
 * alone whose device is a British one.
 */
const mayBeBritish = (state: RootState) =>
  isBritish(state) ||
  (ukFinPromFlowsEnabledSelector(state) &&
    !countrySelector(state) &&
    hasAccountFailedSelector(state) &&
    userCountrySelector(state) === 'GB')

const areQuestionsUnknown = (state: RootState) =>
  mayBeBritish(state) &&
  isAuthenticatedSelector(state) &&
  kycFlowEnabledSelector(state) &&
  !kycFlowLoadedSelector(state)

/** Reads the clock, so nobody may memoize it. Who decides by it reads it at that moment. */
export const kycTradingStateSelector: Selector<KycTradingState> = state => {
  const flow = ukFinPromFlowSelector(state)
  if (flow && (isPendingFlow(flow.status) || isProcessingFlow(flow.status))) return 'locked'
  if (isCoolingOff(state)) return 'coolOff'
  if (flow) return 'missingFlow'
  return areQuestionsUnknown(state) ? 'unknown' : 'active'
}

/** Whether there is a banner about it. */
export const shouldShowUKFinPromKycBannerSelector: Selector<boolean> = state =>
  !['active', 'unknown'].includes(kycTradingStateSelector(state))
