import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { LayoutAnimation } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { removeAllDevices, removeDevice } from '@veltra/security/state/actions'
import { approvedDevicesNumberSelector, currentDeviceIdSelector } from '@veltra/security/state/selectors'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { useSheet } from '../../hooks/useSheet'
import { useDeviceById } from '../hooks/useDevices'

const Description = ({ text }: { text: string }) => (
  <Text type="body2" tone="neutral" textAlign="center">
    {text}
  </Text>
)

export const DisconnectAllDevicesPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { sheet, close } = useSheet()
  // The list forgets them while the sheet still closes.
  const [count] = useState(useSelector(approvedDevicesNumberSelector))
  const [isCurrentIncluded, setIsCurrentIncluded] = useState(false)
  const read = (key: string, values = {}) => t(`Security.devices.disconnectAllDevicesPanel.${key}`, values)

  const include = (isIncluded: boolean) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
    setIsCurrentIncluded(isIncluded)
  }
  const disconnect = () => {
    if (close()) dispatch(removeAllDevices(isCurrentIncluded))
  }
  return (
    <BottomSheet ref={sheet} title={read('connectedDevices', { count })}>
      <Layout gap={5}>
        <Description text={read(isCurrentIncluded ? 'descriptionAllDevices' : 'descriptionExceptCurrent')} />
        <Layout horizontal align="center" justify="between" gap={4}>
          <Layout shrink>
            <Text>{read('disconnectThisDeviceToo')}</Text>
          </Layout>
          <Switch
            selected={isCurrentIncluded}
            onChange={include}
            accessibilityLabel={read(isCurrentIncluded ? 'keepThisDevice' : 'includeThisDevice')}
          />
        </Layout>
        {isCurrentIncluded && <Notification tone="warning" icon={Warning} text={read('warning')} />}
        <Button size="lg" text={read('disconnectAllDevices')} onPress={disconnect} />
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
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { deviceId } = useParams<Routes.DisconnectDevicePanel>()
  const { sheet, close } = useSheet()
  const currentId = useSelector(currentDeviceIdSelector)
  // The list forgets the device while the sheet still closes.
  const [device] = useState(useDeviceById(deviceId))
  const isCurrent = device?.isCurrentDevice ?? false
  const read = (key: string, values = {}) => t(`Security.devices.disconnectDevicePanel.${key}`, values)

  const disconnect = () => {
    if (close()) dispatch(removeDevice(deviceId, currentId))
  }
  return (
    <BottomSheet
      ref={sheet}
      title={
        device?.deviceName ? read('disconnectNamed', { name: device.deviceName }) : read('disconnectDevice')
      }
    >
      <Layout gap={5}>
        <Description text={read(isCurrent ? 'descriptionThisDevice' : 'descriptionOtherDevice')} />
        <Layout>
          {!isCurrent && <Detail title={read('lastTimeUsed')} value={device?.lastLogin} />}
          <Detail title={read('location')} value={device?.areaName} />
          <Detail title={read('ipAddress')} value={device?.ipAddress} />
        </Layout>
        {isCurrent && <Notification tone="warning" icon={Warning} text={read('currentDeviceWarning')} />}
        <Button
          size="lg"
          text={read(isCurrent ? 'disconnectThisDevice' : 'disconnectDevice')}
          onPress={disconnect}
        />
      </Layout>
    </BottomSheet>
  )
}
