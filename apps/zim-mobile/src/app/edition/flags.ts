import { accountFlags } from '@veltra/app-shared/flags/tables/account'
import { authFlags } from '@veltra/app-shared/flags/tables/auth'
import { dynamicContentFlags } from '@veltra/app-shared/flags/tables/dynamic-content'
import { earnFlags } from '@veltra/app-shared/flags/tables/earn'
import { fundingFlags } from '@veltra/app-shared/flags/tables/funding'
import { futuresFlags } from '@veltra/app-shared/flags/tables/futures'
import { marginFlags } from '@veltra/app-shared/flags/tables/margin'
import { marketsFlags } from '@veltra/app-shared/flags/tables/markets'
import { notificationsFlags } from '@veltra/app-shared/flags/tables/notifications'
import { onboardingFlags } from '@veltra/app-shared/flags/tables/onboarding'
import { ordersFlags } from '@veltra/app-shared/flags/tables/orders'
import { portfolioFlags } from '@veltra/app-shared/flags/tables/portfolio'
import { supportFlags } from '@veltra/app-shared/flags/tables/support'
import { trackingFlags } from '@veltra/app-shared/flags/tables/tracking'
import { appFlags } from '@veltra/app-shared/flags/tables/app'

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

/** Flags whose values are the variants of an experiment. */
export const ZIM_EXPERIMENTS = [
  'forceAccountCreationExperiment',
  'fundingWidgetExperiment',
  'defaultOrderTypeExperiment',
  'loggedOutCarouselTranslationsExperiment',
] as const satisfies readonly (keyof typeof zimFlags)[]
