import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { RootState, Selector } from '@veltra/framework/state'
import {
  isExpressApprovedSelector,
  isExpressSelector,
  isIncompleteTierSelector,
  isIntermediateTierSelector,
  isStarterTierSelector,
  isZimTierSelector,
} from './state/tierSelectors'

/** How far an account is verified, as its owner is told. */
export enum Tier {
  Starter,
  Express,
  Incomplete,
  Intermediate,
  Zim,
  NotVerified,
}

/** The first that holds. */
const TIERS: readonly (readonly [Tier, isReached: (state: RootState) => boolean])[] = [
  [Tier.Starter, isStarterTierSelector],
  [
    Tier.Express,
    state =>
      isExpressSelector(state) || (isIncompleteTierSelector(state) && isExpressApprovedSelector(state)),
  ],
  [Tier.Incomplete, isIncompleteTierSelector],
  [Tier.Intermediate, isIntermediateTierSelector],
  [Tier.Zim, isZimTierSelector],
]

export const tierSelector: Selector<Tier> = state =>
  TIERS.find(([, isReached]) => isReached(state))?.[0] ?? Tier.NotVerified

interface TierTexts {
  name: string
  color: 'positive' | 'textPrimary'
  /** Whether there is something to tell of what the tier opens, and of how to open more. */
  hasAccess?: boolean
  hasSuggestions?: boolean
}

const TEXTS: Record<Tier, TierTexts> = {
  [Tier.Starter]: { name: 'starter', color: 'positive', hasAccess: true, hasSuggestions: true },
  [Tier.Express]: { name: 'express', color: 'positive', hasAccess: true, hasSuggestions: true },
  [Tier.Incomplete]: { name: 'pending', color: 'textPrimary' },
  [Tier.Intermediate]: { name: 'intermediate', color: 'positive', hasAccess: true },
  [Tier.Zim]: { name: 'zim', color: 'positive', hasAccess: true },
  [Tier.NotVerified]: { name: 'notVerified', color: 'textPrimary' },
}

const DETAILS = 'Account.settings.accountDetails'

/** The user's tier in words. */
export const useTierVerified = () => {
  const { t } = useTranslation()
  const tier = useSelector(tierSelector)
  const { name, color, hasAccess, hasSuggestions } = TEXTS[tier]
  // The texts have a table here, whose keys only keep the order.
  const access = hasAccess ? t(`${DETAILS}.accessTo.tiers.${name}`, { returnObjects: true }) : undefined
  return {
    tier,
    color,
    title: t(`${DETAILS}.verificationStatus.${name}`),
    accessTo: access && (Object.values(access) as string[]),
    suggestions: hasSuggestions ? t(`${DETAILS}.suggestions.${name}`) : undefined,
  }
}
