import { loggedOutCarouselTranslationsExperimentSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isStakeRestrictedSelector } from '@veltra/earn/availability'
import type { Selector } from '@veltra/framework/state'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'

export type CarouselVariant = 'BENEFIT_FOCUSED' | 'PERSONA_BASED' | 'ELMR'

/** With which words the app introduces itself to visitors. */
export const loggedOutCarouselTranslationsVariantSelector: Selector<CarouselVariant> = state => {
  const variant = loggedOutCarouselTranslationsExperimentSelector(state)
  return variant === 'BENEFIT_FOCUSED' || variant === 'PERSONA_BASED' ? variant : 'ELMR'
}

const KEYS = { BENEFIT_FOCUSED: 'benefitFocused', PERSONA_BASED: 'personaBased' } as const

/** Where its texts lie under "welcome.carousel". Nobody is promised what they can't have. */
export const welcomeCarouselTranslationKeySelector: Selector<string> = state => {
  const variant = loggedOutCarouselTranslationsVariantSelector(state)
  if (variant === 'ELMR') return 'elmr'
  const isAllOpen = !isFuturesRestrictedSelector(state) && !isStakeRestrictedSelector(state)
  return `${KEYS[variant]}${isAllOpen ? 'WithFuturesAndStake' : ''}`
}
