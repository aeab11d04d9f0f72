import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import {
  isFundingAlertsEnabledSelector,
  orderActiveNotificationSettingsEnabledSelector,
  priceAlertsEnabledSelector,
  volatilityAlertsEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Badge } from '@veltra/design/badge'
import type { RootState } from '@veltra/framework/state'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import type { ListedScope } from '../scopes'
import { NotificationSwitchItem } from './NotificationSwitchItem'

interface SectionProps {
  title: string
  scopes: readonly (ListedScope | false)[]
}

const Section = ({ title, scopes }: SectionProps) => {
  const { t, i18n } = useTranslation()
  const shown = scopes.filter(scope => scope !== false)
  if (shown.length === 0) return null
  return (
    <AccountContainer title={t(title).toLocaleUpperCase(i18n.language)} spacingBottom={5}>
      {shown.map(scope => (
        <NotificationSwitchItem key={scope} scope={scope} isLastItem={scope === shown.at(-1)} />
      ))}
    </AccountContainer>
  )
}

export const TradingAlertsSection = () => {
  const hasTriggeredOrders = useSelector(orderActiveNotificationSettingsEnabledSelector)
  return (
    <Section
      title="PushNotifications.tradingAlerts"
      scopes={['order-filled', hasTriggeredOrders && 'triggered-orders']}
    />
  )
}

export const FundingAlertsSection = () => {
  const isSignedIn = useSelector(isAuthenticatedSelector)
  if (!useSelector(isFundingAlertsEnabledSelector) || !isSignedIn) return null
  return (
    <Section
      title="PushNotifications.fundingAlerts.sectionTitle"
      scopes={['funding-deposit-credited', 'funding-withdrawal-debited']}
    />
  )
}

const hasPriceAlerts = (state: RootState) =>
  priceAlertsEnabledSelector(state) && isAuthenticatedSelector(state)

export const PriceAlertsSection = () => (
  <Section
    title="PushNotifications.priceAlerts.sectionTitle"
    scopes={[
      useSelector(hasPriceAlerts) && 'price-alerts',
      useSelector(volatilityAlertsEnabledSelector) && 'volatility-alerts',
    ]}
  />
)

const ANNOUNCED = ['PushNotifications.securityAlerts', 'PushNotifications.announcements']

export const ComingSoonSection = () => {
  const { t, i18n } = useTranslation()
  const titles = useSelector(hasPriceAlerts)
    ? ANNOUNCED
    : ['PushNotifications.priceAlerts.sectionTitle', ...ANNOUNCED]
  const comingSoon = t('PushNotifications.comingSoon')
  return (
    <AccountContainer title={comingSoon.toLocaleUpperCase(i18n.language)} spacingBottom={5}>
      {titles.map(title => (
        <AccountSectionItem
          key={title}
          title={t(title)}
          isLastItem={title === titles.at(-1)}
          right={<Badge text={comingSoon} size="md" />}
        />
      ))}
    </AccountContainer>
  )
}
