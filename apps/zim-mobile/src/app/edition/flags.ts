import { accountFlags } from '../../features/account/flags'
import { authFlags } from '../../features/auth/flags'
import { dynamicContentFlags } from '../../features/dynamic-content/flags'
import { earnFlags } from '../../features/earn/flags'
import { fundingFlags } from '../../features/funding/flags'
import { futuresFlags } from '../../features/futures/flags'
import { marginFlags } from '../../features/margin/flags'
import { marketsFlags } from '../../features/markets/flags'
import { notificationsFlags } from '../../features/notifications/flags'
import { onboardingFlags } from '../../features/onboarding/flags'
import { ordersFlags } from '../../features/orders/flags'
import { portfolioFlags } from '../../features/portfolio/flags'
import { supportFlags } from '../../features/support/flags'
import { trackingFlags } from '../../features/tracking/flags'
import { appFlags } from './appFlags'

import type { FlagValues } from '@veltra/app-shared/flags/createFeatureFlagSelector'

/** Every flag of the edition, one line a feature. */
export const zimFlags = {
  ...appFlags,
  ...accountFlags,
  ...authFlags,
  ...dynamicContentFlags,
  ...earnFlags,
  ...fundingFlags,
  ...futuresFlags,
  ...marginFlags,
  ...marketsFlags,
  ...notificationsFlags,
  ...onboardingFlags,
  ...ordersFlags,
  ...portfolioFlags,
  ...supportFlags,
  ...trackingFlags,
}

declare module '@veltra/app-shared/flags/createFeatureFlagSelector' {
  interface FeatureFlags extends FlagValues<typeof zimFlags> {}
}

/** Flags whose values are the variants of an experiment. */
export const ZIM_EXPERIMENTS = [
  'forceAccountCreationExperiment',
  'fundingWidgetExperiment',
  'defaultOrderTypeExperiment',
  'loggedOutCarouselTranslationsExperiment',
] as const satisfies readonly (keyof typeof zimFlags)[]
