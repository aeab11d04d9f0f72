import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'

export const openStakingArticle = () =>
  void openSupportService.openArticle(config.VELTRA_ON_CHAIN_STAKING_URL)
export const openOptInRewardsArticle = () =>
  void openSupportService.openArticle(config.VELTRA_OPT_IN_REWARDS_URL)
export const openPlatformRisks = () =>
  void openSupportService.openLegal(config.VELTRA_CANADA_PLATFORM_RISK_MANAGEMENT_DISCLAIMER_URL)
