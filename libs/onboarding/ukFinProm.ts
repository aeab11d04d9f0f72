import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** Whether British rules on advertising hold the user back until some questions are answered. */
export const shouldShowUKFinPromKycBannerSelector: Selector<boolean> = toCome(
  'Questions for users in the United Kingdom',
  () => false,
)

/** Leads to the questions, or tells how long there is to wait. */
export const UKFinPromKycBanner = toCome('The banner with the questions for British users', () => null)
