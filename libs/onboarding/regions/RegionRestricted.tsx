import { View } from 'react-native'
import { useTranslation } from 'react-i18next'
import type { BaselRiskCode } from '@veltra/api/operations/baselRisk'
import { getTranslations } from '@veltra/app-shared/intl/getTranslations'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Notification } from '@veltra/design/notification'
import { openAccountRestrictionsInfo } from '../signUp/legalPages'

interface RegionRestrictedProps {
  /** The rating of the place. In some of the red ones people can open an account all the same. */
  code?: BaselRiskCode
  /** Nobody who lives there can go on. */
  restricted?: boolean
  countryCode?: string
  /** Nobody knows yet whether they can. */
  isDelayed?: boolean
  /** The country is fine, but not this part of it. */
  isRegionScreen?: boolean
}

/** Says why the way on is closed, for now or for good, for who lives in the chosen place. */
export const RegionRestricted = ({
  code,
  restricted,
  countryCode = '',
  isDelayed = false,
  isRegionScreen = false,
}: RegionRestrictedProps) => {
  const { t, i18n } = useTranslation()
  if (isDelayed)
    return (
      <View role="alert">
        <Notification tone="neutral" icon={WarningCircle} text={t('ONBOARDING.COUNTRY.DELAYED')} />
      </View>
    )
  if (code !== 'red' && !restricted) return null
  const place = isRegionScreen ? 'RESTRICTED_STATE' : 'RESTRICTED'
  const region = String(getTranslations(i18n, 'COUNTRIES')[countryCode] ?? countryCode)
  const notice =
    restricted === false
      ? ({ tone: 'warning', text: t('ONBOARDING.RESTRICTED_REGION.ERROR') } as const)
      : ({
          tone: 'negative',
          title: t(`ONBOARDING.COUNTRY.${place}_TITLE`, { region }),
          text: t(`ONBOARDING.COUNTRY.${place}_SUBTITLE`),
        } as const)
  return (
    <View role="alert">
      <Notification
        {...notice}
        icon={WarningCircle}
        buttonPropsList={[
          { text: t('ONBOARDING.RESTRICTED_REGION.LEARN_MORE'), onPress: openAccountRestrictionsInfo },
        ]}
      />
    </View>
  )
}
