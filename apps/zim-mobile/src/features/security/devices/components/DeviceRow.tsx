import { useTranslation } from 'react-i18next'
import { Badge } from '@veltra/design/badge'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Computer } from '@veltra/design/icons/Computer'
import { LogoAndroid } from '@veltra/design/icons/LogoAndroid'
import { LogoApple } from '@veltra/design/icons/LogoApple'
import { Phone } from '@veltra/design/icons/Phone'
import { Veltra } from '@veltra/design/icons/Veltra'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import type { DeviceView } from '../hooks/useDevices'

const OWN_APPS = ['mobile-retail-app', 'mobile-zim-app']

export const getDeviceIcon = (deviceType: string, userAgent = '') => {
  if (OWN_APPS.includes(deviceType)) return Veltra
  if (userAgent.includes('iOS')) return LogoApple
  if (userAgent.includes('Android')) return LogoAndroid
  return deviceType === 'desktop' ? Computer : Phone
}

interface DeviceRowProps {
  device: DeviceView
  isLast?: boolean
}

export const DeviceRow = ({ device, isLast = false }: DeviceRowProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      isLastItem={isLast}
      left={<CircleIcon icon={getDeviceIcon(device.deviceType, device.userAgent)} />}
      titleType="label1"
      title={device.deviceName}
      badgeTitle={device.isCurrentDevice && <Badge tone="neutral" size="md" text={t('Security.on')} />}
      subtitle={
        <Text type="body2" tone="neutral">
          {device.lastLogin}
        </Text>
      }
      right={
        <Layout align="end">
          <Text type="body2" tone="neutral">
            {device.areaName}
          </Text>
          <Text type="body2" tone="neutral">
            {device.ipAddress}
          </Text>
        </Layout>
      }
      onPress={() => navigate(Routes.DisconnectDevicePanel, { deviceId: device.id })}
    />
  )
}
