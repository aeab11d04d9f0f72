import type { FieldRule } from '@veltra/api/operations/fundingRecords'
import { defaultAppQuote } from '@veltra/app-shared/appShared/defaultQuotes'
import { SUPPORTED_COUNTRIES } from '@veltra/funding/plaidEU/flags'
import type { Account } from '../accounts/demoAccounts'

type Fields = Record<string, FieldRule>

/** A way in which a currency comes and goes. */
export type Bank = {
  /** Some have one that apps know them by. */
  id?: string
  name: string
  /** Where deposits go to; absent for services that need no transfer by hand, and for methods that only pay out. */
  details?: (account: Account) => Record<string, unknown>
  /** The account at the bank has to be opened first. */
  isOpenedOnDemand?: boolean
  deposits?: { minimum: string; maximum?: string; percentage?: string }
  withdrawals?: {
    minimum: string
    maximum?: string
    fee: string
    percentage?: string
    most?: string
    fields: Fields
  }
  /** The exchange chooses how the money gets to the bank. */
  isOrchestrated?: boolean
  /** The user has to say by mail that an account is theirs. */
  asksByMail?: true
  /** Only who lives there is offered it. */
  isFor?: (country: string) => boolean
}

const HOLDER: Fields = { name_on_account: { type: 'string', min_length: 2, max_length: 100 } }
const IBAN: Fields = {
  ...HOLDER,
  iban: { type: 'IBAN', min_length: 15, max_length: 42 },
  bic: { type: 'BIC' },
}
const UK: Fields = {
  ...HOLDER,
  sort_code: { type: 'digits', min_length: 6, max_length: 6 },
  account: { type: 'digits', min_length: 8, max_length: 8 },
}
const US: Fields = {
  ...HOLDER,
  account: { type: 'digits', min_length: 4, max_length: 17 },
  routing: { type: 'digits', min_length: 9, max_length: 9 },
  account_type: { type: 'select', options: ['checking', 'savings'] },
  address: { type: 'multiline-string', max_length: 200 },
}
const SWIFT: Fields = {
  ...HOLDER,
  account: { type: 'bankaccount-or-IBAN', min_length: 4, max_length: 42 },
  swift: { type: 'SWIFT' },
  bank_name: { type: 'string', max_length: 100 },
  inter_bank_name: { type: 'string', max_length: 100 },
  inter_swift: { type: 'SWIFT' },
}
const CANADA: Fields = {
  ...HOLDER,
  institution: { type: 'digits', min_length: 3, max_length: 3 },
  transit: { type: 'digits', min_length: 5, max_length: 5 },
  account: { type: 'digits', min_length: 7, max_length: 12 },
}
const AUSTRALIA: Fields = {
  ...HOLDER,
  bsb: { type: 'digits', min_length: 6, max_length: 6 },
  account: { type: 'digits', min_length: 6, max_length: 10 },
}
const JAPAN: Fields = {
  ...HOLDER,
  bank_code: { type: 'digits', min_length: 4, max_length: 4 },
  branch_code: { type: 'digits', min_length: 3, max_length: 3 },
  account: { type: 'digits', min_length: 7, max_length: 7 },
}

const HOME = 'Veltra Payments Ltd, 12 Harbour Street, Dublin'

/** By their reference the exchange knows whose money it is. */
const detailsOf = (bank: object) => (account: Account) => ({
  name: 'Veltra Payments Ltd',
  address: HOME,
  reference: account.id,
  bank,
})

/** An account that nobody else pays into needs no reference. */
const ownAccountAt = (bank: object) => () => ({ name: 'Veltra Payments Ltd', address: HOME, bank })

/** Services that send the money by themselves need to know no more. */
const recipient = () => ({ name: 'Veltra Payments Ltd' })

const SANDBOX_BANK = { name: 'First Sandbox Bank', address: '1 Sand Quay, Dublin' }

/** It comes in the currency of the country, and in dollars where banks there already pay in that. */
const payPalFor = (currency: string): Bank => ({
  name: 'PayPal',
  isFor: country => (SUPPORTED_COUNTRIES[country] ? 'USD' : defaultAppQuote(country)) === currency,
  deposits: { minimum: '10', maximum: '10000', percentage: '1.5' },
})

const cents = { minimum: '10', maximum: '250000' }

export const BANKS: Record<string, Bank[]> = {
  EUR: [
    {
      name: 'SEPA',
      details: detailsOf({ ...SANDBOX_BANK, iban: 'IE64IRCE92050112345678', bic: 'IRCEIE2D' }),
      deposits: { minimum: '1' },
      withdrawals: { minimum: '5', fee: '1', fields: IBAN },
    },
    {
      name: 'Banking Circle (SEPA)',
      isOpenedOnDemand: true,
      details: ownAccountAt({ ...SANDBOX_BANK, iban: 'DE89370400440532013000', bic: 'SXPYDEHH' }),
      deposits: { minimum: '1' },
    },
    {
      name: 'Plaid EU',
      isFor: country => !['GB', 'US'].includes(country),
      details: recipient,
      deposits: { minimum: '1', maximum: '100000' },
    },
    {
      name: 'Clear Junction (Instant SEPA)',
      withdrawals: {
        minimum: '5',
        maximum: '100000',
        fee: '0.5',
        percentage: '0.1',
        most: '10',
        fields: IBAN,
      },
    },
    {
      name: 'Bank account (IBAN)',
      isOrchestrated: true,
      withdrawals: { minimum: '5', fee: '1', fields: IBAN },
    },
    payPalFor('EUR'),
  ],
  GBP: [
    {
      name: 'Banking Circle (FPS)',
      isOpenedOnDemand: true,
      details: ownAccountAt({ ...SANDBOX_BANK, sort: '04 00 04', account: '00123456' }),
      deposits: { minimum: '1' },
    },
    {
      name: 'Plaid EU',
      isFor: country => country === 'GB',
      details: recipient,
      deposits: { minimum: '1', maximum: '50000' },
    },
    { name: 'Clear Junction (FPS/BACS)', withdrawals: { minimum: '5', fee: '1.95', fields: UK } },
    {
      name: 'Bank account (FPS)',
      isOrchestrated: true,
      withdrawals: { minimum: '5', fee: '1.95', fields: UK },
    },
    {
      name: 'Bank account (SEPA)',
      isOrchestrated: true,
      withdrawals: { minimum: '5', fee: '4', fields: IBAN },
    },
  ],
  USD: [
    {
      name: 'Veltra Bank (Wire)',
      details: detailsOf({ ...SANDBOX_BANK, account: '0012345678', routing: '021000021' }),
      deposits: { minimum: '10' },
      asksByMail: true,
      withdrawals: { minimum: '20', fee: '4', fields: US },
    },
    {
      id: '30',
      name: 'Plaid US',
      isFor: country => country === 'US',
      deposits: { minimum: '1', maximum: '1000' },
    },
    payPalFor('USD'),
    { name: 'Veltra Bank (SWIFT)', withdrawals: { minimum: '100', fee: '35', fields: SWIFT } },
    {
      name: 'Etana Custody',
      withdrawals: {
        minimum: '150',
        fee: '35',
        fields: { ...HOLDER, account: { type: 'string', min_length: 6 } },
      },
    },
  ],
  CAD: [
    {
      id: '23',
      name: 'Interac E-Transfer',
      isFor: country => country === 'CA',
      deposits: { minimum: '20', maximum: '3000', percentage: '1.5' },
      withdrawals: { minimum: '20', maximum: '10000', fee: '2', fields: {} },
    },
    {
      name: 'EFT',
      details: detailsOf({ ...SANDBOX_BANK, institution: '621', transit: '16001', account: '0045678901' }),
      deposits: cents,
      withdrawals: { minimum: '10', fee: '1', fields: CANADA },
    },
  ],
  AUD: [
    {
      name: 'Bank Transfer/Osko',
      details: ({ id }) => ({
        reference: id,
        ...recipient(),
        // Here the bank's name is the account's.
        bank: recipient(),
        miscellaneous: { account: '412345678', bsb: '802-985', ref: `${id.toLowerCase()}@sandbox.example` },
      }),
      deposits: cents,
      withdrawals: { minimum: '10', fee: '0', fields: AUSTRALIA },
    },
    payPalFor('AUD'),
  ],
  CHF: [
    {
      name: 'Bank Frick (SIC)',
      details: detailsOf({ ...SANDBOX_BANK, iban: 'LI21088100002324013AA', bic: 'BFRILI22' }),
      deposits: cents,
      withdrawals: { minimum: '10', fee: '1', fields: IBAN },
    },
    payPalFor('CHF'),
  ],
  JPY: [
    {
      name: 'SBI (Domestic)',
      details: detailsOf({ ...SANDBOX_BANK, bank_code: '0038', branch: 'Sakura', account: '0012345' }),
      deposits: { minimum: '1000' },
      withdrawals: { minimum: '1000', fee: '500', fields: JAPAN },
    },
  ],
}
