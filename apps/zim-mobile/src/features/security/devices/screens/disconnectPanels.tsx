import { useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { removeAllDevices, removeDevice } from '@veltra/authentication/security/actions'
import {
  approvedDevicesNumberSelector,
  currentDeviceIdSelector,
} from '@veltra/authentication/security/selectors'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { useSheet } from '../../hooks/useSheet'
import { useDeviceById } from '../hooks/useDevices'

const Description = ({ text }: { text: string }) => (
  <Text type="body2" tone="neutral" textAlign="center">
    {text}
  </Text>
)

export const DisconnectAllDevicesPanel = () => {
  const { t: translate } = useTranslation()
  const dispatch = useDispatch()
  const { sheet, close } = useSheet()
  const count = useSelector(approvedDevicesNumberSelector)
  const [isCurrentIncluded, setIsCurrentIncluded] = useState(false)
  const t = (key: string, values = {}) =>
    translate(`Security.devices.disconnectAllDevicesPanel.${key}`, values)

  const disconnect = () => {
    close()
    dispatch(removeAllDevices(isCurrentIncluded))
  }
  return (
    <BottomSheet ref={sheet} title={t('connectedDevices', { count })}>
      <Layout gap={5}>
        <Description text={t(isCurrentIncluded ? 'descriptionAllDevices' : 'descriptionExceptCurrent')} />
        <Layout horizontal align="center" justify="between" gap={4}>
          <Layout shrink>
            <Text>{t('disconnectThisDeviceToo')}</Text>
          </Layout>
          <Switch
            selected={isCurrentIncluded}
            onChange={setIsCurrentIncluded}
            accessibilityLabel={t('disconnectThisDeviceToo')}
          />
        </Layout>
        {isCurrentIncluded && <Notification tone="warning" icon={Warning} text={t('warning')} />}
        <Button size="lg" text={t('disconnectAllDevices')} onPress={disconnect} />
      </Layout>
    </BottomSheet>
  )
}

interface DetailProps {
  title: string
  value?: string
}

const Detail = ({ title, value }: DetailProps) => (
  <AccountSectionItem title={title} titleTone="neutral" right={<Text type="body2">{value}</Text>} />
)

export const DisconnectDevicePanel = () => {
  const { t: translate } = useTranslation()
  const dispatch = useDispatch()
  const { deviceId } = useRoute().params as ParamsOf<Routes.DisconnectDevicePanel>
  const { sheet, close } = useSheet()
  const currentId = useSelector(currentDeviceIdSelector)
  // The list forgets the device while the sheet still closes.
  const [device] = useState(useDeviceById(deviceId))
  const isCurrent = device?.isCurrentDevice ?? false
  const t = (key: string) => translate(`Security.devices.disconnectDevicePanel.${key}`)

  const disconnect = () => {
    close()
    dispatch(removeDevice(deviceId, currentId))
  }
  return (
    <BottomSheet ref={sheet} title={`${t('disconnectDevice')} ${device?.deviceName ?? ''}`.trim()}>
      <Layout gap={5}>
        <Description text={t(isCurrent ? 'descriptionThisDevice' : 'descriptionOtherDevice')} />
        <Layout>
          {!isCurrent && <Detail title={t('lastTimeUsed')} value={device?.lastLogin} />}
          <Detail title={t('location')} value={device?.areaName} />
          <Detail title={t('ipAddress')} value={device?.ipAddress} />
        </Layout>
        {isCurrent && <Notification tone="warning" icon={Warning} text={t('currentDeviceWarning')} />}
        <Button
          size="lg"
          text={t(isCurrent ? 'disconnectThisDevice' : 'disconnectDevice')}
          onPress={disconnect}
        />
      </Layout>
    </BottomSheet>
  )
}
