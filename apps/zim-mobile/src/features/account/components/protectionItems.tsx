import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Badge } from '@veltra/design/badge'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Lock } from '@veltra/design/icons/Lock'
import { Phone } from '@veltra/design/icons/Phone'
import { ShieldTick } from '@veltra/design/icons/ShieldTick'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountSettingsLoadedSelector } from '@veltra/user-account/identity'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { mainTfaMethodSelector } from '@veltra/user-account/tradingProtection'

interface LockableItemProps {
  icon: IconComponent
  title: string
  warning?: string
  onPress: () => void
}

/** Leads nowhere while the account's settings are locked, but to what the lock is. */
const LockableItem = ({ icon, title, warning, onPress }: LockableItemProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const isLocked = useSelector(hasSettingsLockSelector)
  const lock = <Badge tone="neutral" size="md" iconLeft={Lock} text={t('Account.lockedBadgeText')} />
  return (
    <AccountSectionItem
      left={<CircleIcon icon={icon} />}
      title={title}
      right={isLocked ? lock : warning && <Badge tone="warning" size="md" text={warning} />}
      onPress={isLocked ? () => navigate(Routes.GlsBlockInfoPanel) : onPress}
    />
  )
}

export const SecuritySectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  // What was stored of the account may be older than the second factor.
  const isKnown = useSelector(accountSettingsLoadedSelector)
  const hasSecondFactor = !!useSelector(mainTfaMethodSelector)
  if (!useSelector(isAuthenticatedSelector)) return null
  return (
    <LockableItem
      icon={ShieldTick}
      title={t('Security.title')}
      warning={isKnown && !hasSecondFactor ? t('Account.securityCta') : undefined}
      onPress={() => {
        trackEvent('Security - Account Screen')
        navigate(Routes.Security)
      }}
    />
  )
}

export const DeviceManagementSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  return (
    <LockableItem
      icon={Phone}
      title={t('Security.advancedOptions.devicesTitle')}
      onPress={() => {
        // Guests have no devices to manage, and the screen would only send them back.
        if (!isSignedIn) return navigate(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn })
        trackEvent('Device Management - Security Screen')
        navigate(Routes.SecurityStack, { screen: Routes.Devices })
      }}
    />
  )
}
