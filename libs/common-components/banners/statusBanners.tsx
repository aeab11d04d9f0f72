import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import { Notification } from '@veltra/design/notification'
import {
  shouldDisplayWebSocketErrorBannerSelector,
  systemStatusSelector,
} from '@veltra/market-data/exchangeStatus'
import { futuresOverallStatusSelector, type FuturesServiceHealth } from '@veltra/market-data/futuresHealth'
import { StatusNotice, type StatusTone } from './StatusNotice'

export const ConnectionStatusBanner = () => {
  const { t } = useTranslation()
  const isOffline = useSelector(appConnectionStatusSelector) === 'OFFLINE'
  return isOffline && <Notification tone="negative" text={t('Shared.noInternet')} />
}

export const WebSocketProblemsBanner = () => {
  const { t } = useTranslation()
  const hasProblems = useSelector(shouldDisplayWebSocketErrorBannerSelector)
  return hasProblems && <Notification tone="warning" text={t('Shared.connectionTrouble')} />
}

export const AccountAwaitedBanner = () => {
  const { t } = useTranslation()
  return (
    useSelector(isAccountAwaitedSelector) && <Notification tone="warning" text={t('Shared.accountAwaited')} />
  )
}

/** The states of the exchange that have a text of their own. */
const VALID_SYSTEM_STATUSES = ['maintenance', 'cancel_only', 'limit_only', 'post_only', 'reduce_only']

export const SystemStatusBanner = () => {
  const status = useSelector(systemStatusSelector)
  if (status === null || status === 'online') return null
  const word = VALID_SYSTEM_STATUSES.includes(status) ? status : 'other'
  return (
    <StatusNotice
      tone={status === 'maintenance' ? 'info' : 'warning'}
      textKey={`SystemStatus.${word}`}
      opensStatusPage
    />
  )
}

const FUTURES_TONES: Record<Exclude<FuturesServiceHealth, 'operational'>, StatusTone> = {
  maintenance: 'info',
  degraded: 'warning',
  offline: 'negative',
}

export const FuturesStatusBanner = () => {
  const status = useSelector(futuresOverallStatusSelector)
  if (status === 'operational') return null
  return (
    <StatusNotice
      tone={FUTURES_TONES[status]}
      textKey={`FuturesStatus.${status}`}
      opensStatusPage={status === 'maintenance'}
    />
  )
}
