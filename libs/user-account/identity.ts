import type { RootState, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import './account'

/** Whether the stored account, if any, is back. */
export const userAccountRehydratedSelector: Selector<boolean> = toCome('The stored account', () => true)
/** Names the user to outside services without telling who it is. */
export const userHashSelector: Selector<string | undefined> = toCome(
  'The hash that names the user',
  () => undefined,
)
export const accountProfileSelector = ({ userAccount }: RootState) => userAccount.accountProfile
/** Two letters. */
export const accountProfileCountrySelector: Selector<string | undefined> = state =>
  accountProfileSelector(state)?.country
/** Whether the exchange has approved the user's declaration to be one. */
export const isAccreditedInvestorSelector = ({ userAccount }: RootState) =>
  userAccount.marginEligibilityDeclaration.result?.accredited_investor?.status === 'approved'
export const accountSettingsSelector = ({ userAccount }: RootState) => userAccount.accountSettings
/** Whether the user signed in with credentials since the app was started. */
export const hasLoggedInSelector = ({ userAccount }: RootState) => userAccount.hasLoggedIn

/** Whether the settings of the account have arrived. */
export const accountSettingsLoadedSelector: Selector<boolean> = state =>
  accountSettingsSelector(state) !== undefined
/** Whether the account may trade futures. */
export const isFuturesEligibleSelector: Selector<boolean> = state =>
  accountSettingsSelector(state)?.trade_futures ?? false
/** The account's public number, the reference of bank deposits. */
export const accountIibanSelector: Selector<string | undefined> = state =>
  accountSettingsSelector(state)?.iiban
