import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useTranslation } from 'react-i18next'
import { ListState } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { DeviceRow } from '../components/DeviceRow'
import { LoadingRow } from '../components/LoadingRow'
import { useDeviceManagement } from '../hooks/useDeviceManagement'

const ListHeader = ({ count }: { count?: number }) => {
  const { t, i18n } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      titleType="label2"
      titleTone="neutral"
      title={t('Security.devices.sectionTitle').toLocaleUpperCase(i18n.language)}
      right={
        // The only one is this very device.
        count !== 1 && (
          <Button
            size="md"
            emphasis="medium"
            text={t('Security.devices.detachAll')}
            disabled={!count}
            onPress={() => navigate(Routes.DisconnectAllDevicesPanel)}
          />
        )
      }
    />
  )
}

/** Where the user sees who can reach their account, and disconnects them. */
export const Devices = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const { devices, isSignedIn, isLoadingDevicesFirstTime } = useDeviceManagement()
  const leave = useEffectEvent(async () => {
    // The panel that disconnects this very device may still lie above.
    if (await whenInFront()) navigate(Routes.Account)
  })
  useEffect(() => {
    if (!isSignedIn) void leave()
  }, [isSignedIn])

  return (
    <Screen scrollable header={<Screen.NavBar title={t('Security.devices.title')} onBack={goBack} />}>
      <Screen.ScrollView contentContainerStyle={styles.content}>
        {isLoadingDevicesFirstTime ? (
          <AccountContainer>
            <ListHeader />
            <LoadingRow />
            <LoadingRow />
            <LoadingRow />
          </AccountContainer>
        ) : (
          <ListState of={devices} empty={t('Security.devices.empty')}>
            {rows => (
              <AccountContainer>
                <ListHeader count={rows.length} />
                {rows.map(device => (
                  <DeviceRow key={device.id} device={device} isLast={device === rows.at(-1)} />
                ))}
              </AccountContainer>
            )}
          </ListState>
        )}
      </Screen.ScrollView>
    </Screen>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingTop: spacing[5],
    paddingBottom: spacing[10],
    paddingHorizontal: spacing[3],
  },
})
