import type { Selector } from '@veltra/framework/state'
import { getAppCountry } from '@veltra/platform/locale'
import { nativeUtils } from '@veltra/platform/nativeUtils'
import { EMPTY_ARRAY } from './collections'

// What the markets ask about the user. Nobody can sign in yet, so there is no account whose data could answer.

const deviceCountry = (nativeUtils.country || getAppCountry() || '').toUpperCase()

/** The country code of the profile, else that of the device. */
export const userCountrySelector: Selector<string> = () => deviceCountry

/** The pairs that the account may trade. */
export const accountAvailablePairsSelector: Selector<readonly string[]> = () => EMPTY_ARRAY

/** The favourites of a signed-in user are among the preferences. */
export const accountPreferencesLoadedSelector: Selector<boolean> = () => false
