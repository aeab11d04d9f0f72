import { accountRoutes } from './account'
import { alertRoutes } from './alerts'
import { credentialRoutes } from './credentials'
import { depositRoutes } from './deposits'
import { deviceRoutes } from './devices'
import { earnRoutes } from './earn'
import { historyRoutes } from './history'
import { linkedAccountRoutes } from './linkedAccounts'
import { marginRoutes } from './margin'
import { marketRoutes } from './markets'
import { marketStatisticsRoutes } from './marketStatistics'
import { nftRoutes } from './nft'
import { notificationRoutes } from './notifications'
import { orderRoutes } from './orders'
import { portfolioRoutes } from './portfolio'
import { positionRoutes } from './positions'
import { preferenceRoutes } from './preferences'
import { regionRoutes } from './regions'
import { registrationRoutes } from './registration'
import { secondFactorRoutes } from './secondFactors'
import { sessionRoutes } from './sessions'
import { supportRoutes } from './support'
import { tierFormRoutes } from './tierForms'
import { verificationRoutes } from './verification'
import { walletRoutes } from './wallets'
import { withdrawalRoutes } from './withdrawals'

/** Every family of routes, one line each. Their paths lie under "/api/internal". */
export const ROUTES = [
  ...accountRoutes,
  ...alertRoutes,
  ...credentialRoutes,
  ...depositRoutes,
  ...deviceRoutes,
  ...earnRoutes,
  ...historyRoutes,
  ...linkedAccountRoutes,
  ...marginRoutes,
  ...marketRoutes,
  ...marketStatisticsRoutes,
  ...nftRoutes,
  ...notificationRoutes,
  ...orderRoutes,
  ...portfolioRoutes,
  ...positionRoutes,
  ...preferenceRoutes,
  ...regionRoutes,
  ...registrationRoutes,
  ...secondFactorRoutes,
  ...sessionRoutes,
  ...supportRoutes,
  ...tierFormRoutes,
  ...verificationRoutes,
  ...walletRoutes,
  ...withdrawalRoutes,
]
