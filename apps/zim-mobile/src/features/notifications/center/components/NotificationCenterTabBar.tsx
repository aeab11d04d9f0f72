import { useLayoutEffect, useMemo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Screen } from '@veltra/design/screen'
import { useScreenScrollable } from '@veltra/design/screen/ScreenContext'
import { Tabs } from '@veltra/design/tabs'
import { Routes } from '@veltra/navigation/Routes'
import type { TopTabBarProps } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useNavigatorTabBar } from '@veltra/navigation/tabs/useNavigatorTabBar'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** The lists share one position, which the bar follows, and tell of none when they are shown again. */
const useScrollPositionOf = (tab: string) => {
  const { scrollPosition } = useScreenScrollable()
  const positions = useRef<Record<string, number>>({})
  useLayoutEffect(() => {
    const known = positions.current
    scrollPosition.set(known[tab] ?? 0)
    return () => void (known[tab] = scrollPosition.get())
  }, [tab, scrollPosition])
}

/** The lists of both tabs scroll below it. */
export const NotificationCenterTabBar = (props: TopTabBarProps) => {
  const { t } = useTranslation()
  const { goBack: leave } = useNavigation()
  const routeNameTitleMap = useMemo(
    () => ({
      [Routes.NotificationCenterNotificationsTab]: t('notificationCenter.notificationsTab.tabLabel'),
      [Routes.NotificationCenterAlertsTab]: t('notificationCenter.alertsTab.tabLabel'),
    }),
    [t],
  )
  const tabBar = useNavigatorTabBar({ ...props, routeNameTitleMap })
  useScrollPositionOf(tabBar.selectedTabId)
  return (
    <View style={styles.bar}>
      <Screen.NavBar headerLeft={<Tabs {...tabBar} spacingHorizontal={5} />} onClose={leave} />
    </View>
  )
}

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, right: 0, left: 0, zIndex: 1000 } })
