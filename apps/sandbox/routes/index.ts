import { accountRoutes } from './account'
import { earnRoutes } from './earn'
import { fundingRoutes } from './funding'
import { historyRoutes } from './history'
import { marketRoutes } from './markets'
import { marketStatisticsRoutes } from './marketStatistics'
import { notificationRoutes } from './notifications'
import { preferenceRoutes } from './preferences'
import { sessionRoutes } from './sessions'
import { verificationRoutes } from './verification'

/** Every family of routes, one line each. Their paths lie under "/api/internal". */
export const ROUTES = [
  ...accountRoutes,
  ...earnRoutes,
  ...fundingRoutes,
  ...historyRoutes,
  ...marketRoutes,
  ...marketStatisticsRoutes,
  ...notificationRoutes,
  ...preferenceRoutes,
  ...sessionRoutes,
  ...verificationRoutes,
]
