import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { useBaselRisk } from '@veltra/onboarding/regions/useBaselRisk'
import { setRewardCode } from '@veltra/onboarding/state/accountActions'
import { useIsEligibleForReferral } from './useIsEligibleForReferral'

/** Nobody who lives there can open an account in this app, whatever the exchange says. */
export const COUNTRIES_WITHOUT_SERVICE: readonly string[] = ['JP']

/**
 * Whether people who live in a place can open an account, and whether a recommendation counts there. The region is null as
 * long as the user has still to choose it.
 */
export const usePlaceCheck = (country: string | undefined, region?: string | null) => {
  const { dispatch } = useStore<RootState>()
  const rating = useBaselRisk(country, region ?? undefined)
  const risk = COUNTRIES_WITHOUT_SERVICE.includes(country ?? '') ? { ...rating, restricted: true } : rating
  const isRestricted = risk.restricted === true || risk.baselCode === 'red'
  // In some red countries people can open an account, and get their reward. No red region has any.
  const isOpen = risk.baselCode !== undefined && !(region ? isRestricted : risk.restricted)
  const referral = useIsEligibleForReferral({
    countryCode: region === null ? undefined : country,
    regionCode: region ?? undefined,
    isOpen,
  })
  return {
    ...risk,
    isBusy: risk.loading || referral.loading,
    referral: {
      isReferral: referral.isReferral,
      isEligible: referral.isEligible,
      referralsError: referral.error,
      resolvedError: referral.resolvedError,
      isRestricted,
    },
    /** A recommendation that counts for nothing here must not keep the exchange from opening the account. */
    dropVoidReward: () => {
      if (!referral.isEligible || referral.error) dispatch(setRewardCode())
    },
  }
}
