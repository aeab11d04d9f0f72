import { omit, omitBy } from 'es-toolkit/object'
import { isNil } from 'es-toolkit/predicate'
import { createSelector } from 'reselect'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import type { RootState } from '@veltra/framework/state'
import { accountProfileSelector } from '@veltra/user-account/identity'
import './onboarding'
import type { VerificationState } from './verification'

// What the user has told to be verified. None of it may be logged, stored or reported.

const verificationSelector = ({ onboarding }: RootState) => onboarding.verification

export const firstNameSelector = (state: RootState) => verificationSelector(state).firstName
export const lastNameSelector = (state: RootState) => verificationSelector(state).lastName
/** The exchange may ask for more days after the name, which only the profile knows then. */
export const nameSelector = createSelector(
  [firstNameSelector, lastNameSelector, accountProfileSelector],
  (firstName, lastName, profile) =>
    firstName || lastName
      ? { firstName, lastName }
      : { firstName: profile?.first_name, lastName: profile?.last_name },
)
export const ssnSelector = (state: RootState) => verificationSelector(state).ssn
export const dateOfBirthSelector = (state: RootState) => verificationSelector(state).dateOfBirth
export const addressSelector = (state: RootState) => verificationSelector(state).address
/** The id of one of `occupations`. */
export const occupationSelector = (state: RootState) => verificationSelector(state).occupationTitleId
export const citySelector = (state: RootState) => verificationSelector(state).city
export const postCodeSelector = (state: RootState) => verificationSelector(state).postCode

/**
 * Which steps of the second tier are done, for who is about to leave them. The exchange may ask for more after all that it
 * asked for at first.
 */
export const tier2StepsDoneSelector = createSelector(
  [verificationSelector, accountProfileSelector],
  (answers, profile) => {
    const known = profile?.tier_verifiable ? profile : undefined
    return {
      mobile: !!known || !!answers.phoneNumber,
      name: !!known || (!!answers.firstName && !!answers.lastName),
      dob: !!known || !!answers.dateOfBirth,
      address: !!known || !!answers.address,
      ssn: !!known?.government_id?.ssn || !!answers.ssn || !!answers.partialSSN,
      occupation: !!known?.occupation || answers.occupationTitleId !== null,
    }
  },
)

const pad = (number: number) => String(number).padStart(2, '0')

/** As the user has chosen it, wherever the device is. */
const toDay = (date: Date) => [date.getFullYear(), pad(date.getMonth() + 1), pad(date.getDate())].join('-')

const toLines = (address: string) => {
  const [address1, address2 = '', ...others] = address.split('\n')
  return { address1, address2, address3: others.join(' ') }
}

const toProfile = (answers: VerificationState, known: AccountProfile) => {
  const { ssn, address, dateOfBirth, areaCode, phoneNumber } = answers
  const told = {
    first_name: answers.firstName,
    last_name: answers.lastName,
    partial_govtid: ssn ? ssn.slice(-4) : answers.partialSSN,
    ssn,
    ...(address && toLines(address)),
    // An empty one says only that the last one is out of date.
    postal_code: answers.postCode || (known.postal_code && answers.postCode),
    dob: dateOfBirth && toDay(dateOfBirth),
    ...(areaCode && phoneNumber && { phone: `+${areaCode} ${phoneNumber}`, phone_type: 'M' }),
    city: answers.city,
    occupation: answers.occupationTitleId,
    country: answers.country,
    province: answers.region === null ? undefined : String(answers.region),
  }
  return omitBy(told, isNil)
}

/** What the exchange knows already, as it takes it back with changes. It tells the region by a record, which it doesn't take. */
export const knownProfileSelector = createSelector([accountProfileSelector], (profile): AccountProfile =>
  profile?.first_name === undefined ? {} : omit(profile, ['first_name', 'last_name', 'province']),
)

/** What the exchange is sent: the answers over what it knows already. */
export const verificationRequestSelector = createSelector(
  [verificationSelector, knownProfileSelector],
  (answers, known) => ({ ...known, ...toProfile(answers, known) }) as AccountProfile,
)
