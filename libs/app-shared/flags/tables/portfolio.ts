import { config } from '../../config'
import type { FeatureFlagEntry } from '@veltra/framework/moduleManager'
import type { FlagValues } from '../createFeatureFlagSelector'

export const portfolioFlags = {
  enablePortfolioCharts: { type: 'boolean', defaultValue: true, alias: 'visit-science-economist' },
  pnlChartTypes: { type: 'object', defaultValue: config.pnlChartTypes, alias: 'ringMainCinema' },
  historicalBalanceChartTypes: {
    type: 'object',
    defaultValue: config.historicalBalanceChartTypes,
    alias: 'loopShopTheory',
  },
  portfolioPnlChartEnabled: { type: 'boolean', defaultValue: false, alias: 'behindTheBars' },
  portfolioOnWebSocketEnabled: { type: 'boolean', defaultValue: false, alias: 'banquetStoryMyth' },
} satisfies Record<string, FeatureFlagEntry>

declare module '../createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof portfolioFlags> {}
}
