import { View } from 'react-native'
import { useTranslation } from 'react-i18next'
import type { BaselRiskCode } from '@veltra/api/operations/baselRisk'
import { getTranslations } from '@veltra/app-shared/intl/getTranslations'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Notification } from '@veltra/design/notification'
import { openAccountRestrictionsInfo } from '../signUp/legalPages'

interface RegionRestrictedProps {
  /** The rating of the place. */
  code?: BaselRiskCode
  /** Nobody who lives there can go on. */
  restricted?: boolean
  countryCode?: string
  /** The country is fine, but not this part of it. */
  isRegionScreen?: boolean
}

/** Says why the way on is closed for who lives in the chosen place. */
export const RegionRestricted = ({
  code,
  restricted,
  countryCode = '',
  isRegionScreen = false,
}: RegionRestrictedProps) => {
  const { t, i18n } = useTranslation()
  if (code !== 'red' && !restricted) return null
  const place = isRegionScreen ? 'RESTRICTED_STATE' : 'RESTRICTED'
  const region = String(getTranslations(i18n, 'COUNTRIES')[countryCode] ?? countryCode)
  return (
    <View role="alert">
      <Notification
        tone="negative"
        icon={WarningCircle}
        title={t(`ONBOARDING.COUNTRY.${place}_TITLE`, { region })}
        text={t(`ONBOARDING.COUNTRY.${place}_SUBTITLE`)}
        buttonPropsList={[
          { text: t('ONBOARDING.RESTRICTED_REGION.LEARN_MORE'), onPress: openAccountRestrictionsInfo },
        ]}
      />
    </View>
  )
}
