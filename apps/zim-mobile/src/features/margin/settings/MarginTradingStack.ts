import { createStack } from '@veltra/navigation/createStack'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const MarginTrading = lazyScreen(() => import('./screens/MarginTrading').then(module => module.MarginTrading))

export const MarginTradingStackComponent = createStack(Routes.MarginTradingStack, [
  [Routes.MarginTradingMain, MarginTrading],
])
