import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getReferralEligibility } from '@veltra/api/operations/rewards'
import { queryOf } from '@veltra/api/queryOf'
import { isReferralSelector } from '@veltra/onboarding/state/accountSelectors'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const MOST_RETRIES = 3

interface Place {
  countryCode?: string
  /** The abbreviation of a part of the country. */
  regionCode?: string
  /** The place is worth a question: people who live there can open an account. */
  isOpen: boolean
}

/** Whether the reward for who has recommended the exchange is there for people who live in this place. */
export const useIsEligibleForReferral = ({ countryCode, regionCode, isOpen }: Place) => {
  const { t } = useTranslation()
  const isReferral = useSelector(isReferralSelector)
  const region = [countryCode, regionCode].filter(Boolean).join(':')
  const [course, setCourse] = useState({ region, retries: 0, isGivenUp: false })
  // Another place is another question.
  if (course.region !== region) setCourse({ region, retries: 0, isGivenUp: false })

  const { data, isFetching, isError, errorUpdateCount, refetch } = useQuery({
    ...queryOf(getReferralEligibility, { query: { region } }),
    enabled: isReferral && isOpen && !!countryCode,
    retry: false,
    // Each failure brings an alert, also to who has gone on without the reward.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    gcTime: 0,
  })

  const offerRetry = useEffectEvent(() => {
    if (course.retries >= MOST_RETRIES) return setCourse({ ...course, isGivenUp: true })
    const retry = () => {
      setCourse({ ...course, retries: course.retries + 1 })
      void refetch()
    }
    void showDialog({
      title: t('ONBOARDING.REFERRAL_ERROR_ALERT.TITLE'),
      message: t('ONBOARDING.REFERRAL_ERROR_ALERT.MESSAGE'),
      buttons: [
        {
          text: t('ONBOARDING.REFERRAL_ERROR_ALERT.CANCEL'),
          style: 'destructive',
          onPress: () => setCourse({ ...course, isGivenUp: true }),
        },
        { text: t('ONBOARDING.REFERRAL_ERROR_ALERT.TRY_AGAIN'), onPress: retry },
      ],
    })
  })
  useEffect(() => {
    if (isError) offerRetry()
  }, [isError, errorUpdateCount])

  return {
    isReferral,
    isEligible: isFetching ? undefined : data?.eligible_region,
    loading: isFetching,
    error: isError && course.isGivenUp,
    /** It could be found out after all. */
    resolvedError: !!data && course.retries > 0,
  }
}
