import { omitBy } from 'es-toolkit/object'
import { isNil } from 'es-toolkit/predicate'
import { toArgumentName } from '@veltra/api/address'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import type { CamelCase } from '@veltra/api/operations/Operation'
import { pickCamelCased } from '../toCamelCase'

/** What users tell of themselves, and may change. */
const ANSWERS = [
  'first_name',
  'last_name',
  'address1',
  'address2',
  'city',
  'country',
  'phone',
  'postal_code',
  'occupation',
  'localized_first_name',
  'localized_last_name',
  'purpose_of_trading',
  'investment_experience',
  'household_income',
  'estimated_maximum_monthly_deposits',
  'liquid_net_worth',
  'source_of_income',
  'reason_for_creating_account',
  'reason_for_creating_account_other',
  'tax_obligations',
  'tax_obligations_description',
  'insider_information',
] as const

export const fromVIAAccountProfile = (profile: AccountProfile) => {
  const { created_time, province, government_id, funding, partial_govtid } = profile
  const { user_kyc: userKyc } = (profile.access ?? {}) as { user_kyc?: unknown }
  return {
    ...pickCamelCased(profile, [
      ...ANSWERS,
      'middle_name',
      'address3',
      'phone_type',
      'occupation_other',
      'employer_industry',
      'tier',
      'tier_verifiable',
      'tier_verified',
      'tier_bucket',
      'raw_tier_bucket',
    ]),
    createdTime: created_time ?? '',
    ssn: government_id?.ssn,
    ...(province && Number(province.id) > 0 && { province: { id: province.id, name: province.name } }),
    ...(userKyc !== undefined && { access: { userKyc } }),
    ...(funding !== undefined && { funding }),
    ...(partial_govtid !== undefined && { partialGovtId: partial_govtid }),
  }
}

export type ProfileUpdate = Partial<
  Record<
    CamelCase<(typeof ANSWERS)[number]> | 'province' | 'dob' | 'ssn' | 'partialGovtId' | 'funding',
    unknown
  >
>

/** Some numbers are never given out. */
const isValidSocialSecurityNumber = (ssn: unknown) =>
  /^(?!000|666|9)\d{3}-?(?!00)\d{2}-?(?!0000)\d{4}$/.test(String(ssn))

export const toRawAccountProfileUpdate = (update: ProfileUpdate) => {
  const { province, dob, ssn, partialGovtId, funding, phone } = update
  const answers = ANSWERS.map(name => [name, update[toArgumentName(name) as keyof ProfileUpdate]])
  const body = {
    ...Object.fromEntries(answers),
    province,
    dob,
    phone_type: phone ? 'M' : undefined,
    ...(isValidSocialSecurityNumber(ssn) && { ssn, government_id: 'ssn' }),
    partial_govtid: partialGovtId,
    funding,
  }
  return omitBy(body, isNil)
}
