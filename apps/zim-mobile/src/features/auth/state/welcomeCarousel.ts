import { loggedOutCarouselTranslationsExperimentSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isStakeRestrictedSelector } from '@veltra/earn/availability'
import type { RootState, Selector } from '@veltra/framework/state'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'

/** To whom the pages speak that strangers see first. */
const VARIANTS = {
  BENEFIT_FOCUSED: 'benefitFocused',
  PERSONA_BASED: 'personaBased',
  ELMR: 'elmr',
} as const

export type CarouselVariant = keyof typeof VARIANTS

export const loggedOutCarouselTranslationsVariantSelector: Selector<CarouselVariant> = state => {
  const variant = loggedOutCarouselTranslationsExperimentSelector(state)
  return variant in VARIANTS ? (variant as CarouselVariant) : 'ELMR'
}

const hasAllProducts = (state: RootState) =>
  !isFuturesRestrictedSelector(state) && !isStakeRestrictedSelector(state)

/** Under "welcome.carousel". */
export const welcomeCarouselTranslationKeySelector: Selector<string> = state => {
  const variant = loggedOutCarouselTranslationsVariantSelector(state)
  const mentionsProducts = variant !== 'ELMR' && hasAllProducts(state)
  return `${VARIANTS[variant]}${mentionsProducts ? 'WithFuturesAndStake' : ''}`
}
