import { View } from 'react-native'
import { useTranslation } from 'react-i18next'
import { CheckCircle } from '@veltra/design/icons/CheckCircle'
import { Notification } from '@veltra/design/notification'

interface ReferralsToastProps {
  isEligible?: boolean
  /** Nobody could find out, and the user has given up. */
  referralsError: boolean
  resolvedError: boolean
  /** People who live there can't open an account at all. */
  isRestricted: boolean
}

/** Says what becomes of the reward for the recommendation. */
export const ReferralsToast = (props: ReferralsToastProps) => {
  const { t } = useTranslation()
  const text = (key: string) => t(`ONBOARDING.COUNTRY.${key}`)

  const draw = () => {
    if (props.referralsError) return <Notification tone="neutral" text={text('REFERRAL_ERROR')} />
    if (props.isEligible === false && !props.isRestricted)
      return <Notification tone="neutral" text={text('REFERRAL_LOCATION_RESTRICTION')} />
    if (props.resolvedError && props.isEligible)
      return <Notification tone="positive" icon={CheckCircle} text={text('REFERRAL_ERROR_RESOLVED')} />
    return null
  }
  return <View aria-live="polite">{draw()}</View>
}
