import { createStack } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

export const MarginTradingStackComponent = createStack(Routes.MarginTradingStack, [
  [
    Routes.MarginTradingMain,
    lazyScreen(() => import('./screens/MarginTrading').then(module => module.MarginTrading)),
  ],
  [
    Routes.MarginTradingDisablePanel,
    lazyScreen(() => import('./screens/DisableMarginTrading').then(module => module.DisableMarginTrading)),
    PanelLayout,
  ],
  [
    Routes.MarginTradingStartCertification,
    lazyScreen(() =>
      import('./screens/StartMarginCertification').then(module => module.StartMarginCertification),
    ),
    PanelLayout,
  ],
  [
    Routes.MarginTradingCurrency,
    lazyScreen(() => import('./screens/CurrencySelect').then(module => module.CurrencySelect)),
    FullScreenLayout,
  ],
])
