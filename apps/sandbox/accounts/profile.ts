import type { Account } from './demoAccounts'
import { perAccount } from './perAccount'

/** How far somebody is verified: by no more than an e-mail address, by what they say, by documents, or as a client of years. */
export const TIERS = {
  none: 0,
  express: 2,
  express_failed: 2,
  incomplete: 2,
  intermediate: 3,
  zim_personal: 4,
}

export type TierName = keyof typeof TIERS

const tierOf = ({ past, firstName }: Account): TierName => {
  if (!firstName) return 'none'
  return past.length > 1 ? 'zim_personal' : 'intermediate'
}

export type Profile = Record<string, unknown> & { tier: number; tier_bucket: TierName; country: string }

/** Who the user is, and how far they have proved it. */
export const profileOf = perAccount((account: Account): Profile => {
  const bucket = tierOf(account)
  const isVerified = bucket !== 'none'
  return {
    ...(isVerified && { first_name: account.firstName, last_name: account.lastName }),
    country: account.country,
    city: account.city,
    date_of_birth: account.birthday,
    created_time: account.created,
    tier: TIERS[bucket],
    tier_verifiable: isVerified,
    tier_verified: isVerified,
    tier_bucket: bucket,
    // Nobody is verified without what the law of their country asks for.
    ...(isVerified && { occupation: 10 }),
    government_id: isVerified && account.country === 'US' ? { ssn: '•••-••-4821' } : {},
  }
})

/** What the user is called; empty before they have told it. */
export const namesOf = (account: Account) => {
  const { first_name: firstName = '', last_name: lastName = '' } = profileOf(account)
  return { firstName: String(firstName), lastName: String(lastName) }
}

const text = (value: unknown) => (typeof value === 'string' && value ? value : undefined)

/** What the user has told, as the exchange keeps it: of a social security number only the last digits can be read again. */
export function readAnswers({ ssn, partial_govtid, dob, ...others }: Record<string, unknown>) {
  const number = text(ssn)
  const lastDigits = number?.slice(-4) ?? text(partial_govtid)
  const kept = {
    ...others,
    ...(text(dob) && { date_of_birth: dob }),
    ...(number && { government_id: { ssn: `•••-••-${lastDigits}` } }),
  }
  return { kept, ssn: number, lastDigits }
}
