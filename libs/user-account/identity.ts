import { getLoading } from '@veltra/framework/loading'
import type { RootState, Selector } from '@veltra/framework/state'
import { getAppCountry } from '@veltra/platform/locale'
import { nativeUtils } from '@veltra/platform/nativeUtils'
import './account'
import { loadAccountProfile, loadAccountSettings } from './actions'

// Of the account as it was stored on the device only what tells nothing of the person comes back with a restart. Ask the
// selectors of what is loaded before you take a missing name or address for none.

/** Whether the stored account, if any, is back. */
export const userAccountRehydratedSelector = ({ userAccount }: RootState) =>
  userAccount._persist?.rehydrated ?? false
/** Names the user to outside services without telling who it is. */
export const userHashSelector = ({ userAccount }: RootState) => userAccount.userHash
/** Whether the user signed in with credentials since the app was started. */
export const hasLoggedInSelector = ({ userAccount }: RootState) => userAccount.hasLoggedIn

export const accountSettingsSelector = ({ userAccount }: RootState) => userAccount.accountSettings
/** Whether the exchange has told the settings of the account since this start. */
export const accountSettingsLoadedSelector = ({ userAccount }: RootState) => userAccount.accountSettingsLoaded
/** Nobody needs to wait for the account's profile and settings: the last load of one of them has failed. */
export const hasAccountFailedSelector = (state: RootState) =>
  [loadAccountProfile, loadAccountSettings].some(load => getLoading(state, load).hasFailed)
export const userEmailSelector: Selector<string | undefined> = state => accountSettingsSelector(state)?.email
/** The account's public number, the reference of bank deposits. */
export const accountIibanSelector: Selector<string | undefined> = state =>
  accountSettingsSelector(state)?.iiban
/** Whether the account may trade futures. */
export const isFuturesEligibleSelector: Selector<boolean> = state =>
  accountSettingsSelector(state)?.trade_futures ?? false

export const accountProfileSelector = ({ userAccount }: RootState) => userAccount.accountProfile
/** Whether the exchange has told the profile since this start. */
export const accountProfileLoadedSelector = ({ userAccount }: RootState) => userAccount.accountProfileLoaded
/** Two letters. */
export const accountProfileCountrySelector: Selector<string | undefined> = state =>
  accountProfileSelector(state)?.country
export const accountProfileProvinceSelector = (state: RootState) => accountProfileSelector(state)?.province

const deviceCountry = (nativeUtils.country || getAppCountry() || '').toUpperCase()

/** The country of the profile, else that of the device. */
export const userCountrySelector: Selector<string> = state =>
  accountProfileCountrySelector(state)?.toUpperCase() || deviceCountry

const joinNames = (...names: (string | undefined)[]) => names.filter(Boolean).join(' ') || undefined

/** Nothing for who has given no name yet. */
export const accountProfileFirstLastNameSelector: Selector<string | undefined> = state => {
  const { first_name, last_name } = accountProfileSelector(state) ?? {}
  return joinNames(first_name, last_name)
}
export const accountProfileFullNameSelector: Selector<string | undefined> = state => {
  const { first_name, middle_name, last_name } = accountProfileSelector(state) ?? {}
  return joinNames(first_name, middle_name, last_name)
}
/** Whether the exchange knows the user's social security number. */
export const hasAccountProfileSSNSelector: Selector<boolean> = state =>
  !!accountProfileSelector(state)?.government_id?.ssn

/** Whether the exchange has approved the user's declaration to be one. */
export const isAccreditedInvestorSelector: Selector<boolean> = ({ userAccount }) =>
  userAccount.marginEligibilityDeclaration.result?.accredited_investor?.status === 'approved'
