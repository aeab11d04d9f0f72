import type { Account } from './demoAccounts'
import { perAccount } from './perAccount'

const TIERS = { none: 0, starter: 1, intermediate: 2, zim_personal: 3 }

type TierName = keyof typeof TIERS

const tierOf = ({ past, firstName }: Account): TierName => {
  if (!firstName) return 'none'
  return past.length > 1 ? 'zim_personal' : 'intermediate'
}

export type Profile = Record<string, unknown> & { tier: number; country: string }

/** Who the user is, and how far they have proved it. */
export const profileOf = perAccount((account: Account): Profile => {
  const tier = tierOf(account)
  return {
    first_name: account.firstName,
    last_name: account.lastName,
    country: account.country,
    city: account.city,
    date_of_birth: account.birthday,
    created_time: account.created,
    tier: TIERS[tier],
    tier_verifiable: true,
    tier_verified: tier !== 'none',
    tier_bucket: tier,
    government_id: {},
  }
})
