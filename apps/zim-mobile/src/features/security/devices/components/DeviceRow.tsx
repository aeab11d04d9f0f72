import { useTranslation } from 'react-i18next'
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import type { DeviceView } from '../hooks/useDevices'
import { UserAgentIcon } from './UserAgentIcon'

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
      left={<UserAgentIcon deviceType={device.deviceType} userAgent={device.userAgent} />}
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
