import { createStack } from '@veltra/navigation/createStack'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { accountRootScreens } from '../../features/account'
import { useRegulatoryScreens } from '../../features/dynamic-content'
import { earnRootScreens } from '../../features/earn'
import { fundingRootScreens } from '../../features/funding'
import { futuresRootScreens } from '../../features/futures'
import { marginRootScreens } from '../../features/margin'
import { marketsRootScreens } from '../../features/markets/rootScreens'
import { notificationsRootScreens } from '../../features/notifications'
import { onboardingRootScreens } from '../../features/onboarding'
import { ordersRootScreens } from '../../features/orders'
import { portfolioRootScreens } from '../../features/portfolio'
import { securityRootScreens } from '../../features/security'
import { supportRootScreens } from '../../features/support'
import { AttPrompt } from '../../features/tracking'
import { LoginStackComponent } from './LoginStack'
import { ModalStackComponent } from './ModalStack'

const MaintenanceScreen = lazyScreen(() =>
  import('../root/MaintenanceScreen').then(screen => screen.MaintenanceScreen),
)

/** The app, the roads into it, and what each feature opens above it. */
const Stack = createStack(null, [
  [Routes.Root, ModalStackComponent],
  [Routes.Login, LoginStackComponent],
  [Routes.MaintenanceScreen, MaintenanceScreen, { gestureEnabled: false }],
  [Routes.AttPrompt, AttPrompt, PanelLayout],
  ...accountRootScreens,
  ...earnRootScreens,
  ...fundingRootScreens,
  ...futuresRootScreens,
  ...marginRootScreens,
  ...marketsRootScreens,
  ...notificationsRootScreens,
  ...onboardingRootScreens,
  ...ordersRootScreens,
  ...portfolioRootScreens,
  ...securityRootScreens,
  ...supportRootScreens,
])

export const RootStackComponent = () => <Stack more={useRegulatoryScreens()} />
