import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { loadApprovedDevices } from '@veltra/security/state/actions'
import { ListState, useLoadedRows } from '@veltra/common-components/list-state'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { DeviceRow } from '../components/DeviceRow'
import { useDevices } from '../hooks/useDevices'

/** Where the user sees who can reach their account, and disconnects them. */
export const Devices = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, goBack } = useNavigation()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const devices = useLoadedRows(useDevices(), loadApprovedDevices())

  useEffect(() => {
    if (isAuthenticated) dispatch(loadApprovedDevices())
    else navigate(Routes.Account)
    // Only a sign-out leads away.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, isAuthenticated])

  return (
    <Screen scrollable header={<Screen.NavBar title={t('Security.devices.title')} onBack={goBack} />}>
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <ListState of={devices} empty={t('Security.devices.empty')}>
          {rows => (
            <AccountContainer>
              <AccountSectionItem
                titleType="label2"
                titleTone="neutral"
                title={t('Security.devices.sectionTitle').toUpperCase()}
                right={
                  <Button
                    size="md"
                    emphasis="medium"
                    text={t('Security.devices.detachAll')}
                    onPress={() => navigate(Routes.DisconnectAllDevicesPanel)}
                  />
                }
              />
              {rows.map(device => (
                <DeviceRow key={device.id} device={device} isLast={device === rows.at(-1)} />
              ))}
            </AccountContainer>
          )}
        </ListState>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingVertical: Foundation.spacing[5], paddingHorizontal: Foundation.spacing[3] },
})
