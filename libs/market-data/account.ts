import type { RootState } from '@veltra/framework/state'
import { getAppCountry } from '@veltra/platform/locale'
import { nativeUtils } from '@veltra/platform/nativeUtils'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { EMPTY_ARRAY } from './collections'

// What the markets ask about the user.

const deviceCountry = (nativeUtils.country || getAppCountry() || '').toUpperCase()

/** The country code of the profile, else that of the device. */
export const userCountrySelector = (state: RootState) =>
  accountProfileCountrySelector(state)?.toUpperCase() || deviceCountry

/** The pairs that the account may trade, as far as they are known. */
export const accountAvailablePairsSelector = ({ userAccount }: RootState): readonly string[] =>
  userAccount.accountAvailablePairs ?? EMPTY_ARRAY
