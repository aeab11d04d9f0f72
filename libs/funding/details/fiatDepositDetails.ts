import i18next from 'i18next'
import { buildConfig } from '@veltra/framework/buildConfig'

/** Where to send a currency, and what to write on the transfer. */
export interface FiatDepositInformation {
  reference?: string | null
  name?: string | null
  address?: string | null
  url?: string | null
  bank?: Readonly<Record<string, string | null | undefined>> | null
  /** Details of services that need no bank as others do. */
  miscellaneous?: unknown
  [detail: string]: unknown
}

export interface FiatDepositDetailRow {
  name: string
  label: string
  value: string
  /** Only the row of the reference says it. */
  hasReference?: boolean
}

const MARKS_OF_SERVICES =
  'account bsb ref iban accountNumber routingNumber userStatus synapseTier qrcode display-fees'.split(' ')

const readServiceDetails = (miscellaneous: unknown): Record<string, unknown> | undefined =>
  typeof miscellaneous === 'object' &&
  miscellaneous !== null &&
  MARKS_OF_SERVICES.some(mark => mark in miscellaneous)
    ? (miscellaneous as Record<string, unknown>)
    : undefined

/** What a method's name has in brackets: "SEPA" of "Banking Circle (SEPA)". */
const getRail = (method: string) => /\(.*\)/s.exec(method)?.[0].replace(/[()]/g, '')

const SITE = ` ${buildConfig.VELTRA_URL.replace(/^https?:\/\//, '')}`

/** Banks take a reference only in a certain form. */
const writeReference = (reference: string, asset: string, method: string) => {
  const rail = getRail(method)
  if (asset === 'GBP' && rail?.includes('FPS')) {
    return reference.replace(SITE, '').replaceAll(' ', '')
  }
  return rail === 'SWIFT' || rail === 'SEPA' ? reference.replace(/\s+/g, ' ') : reference
}

/** The details of the bank, by what the exchange calls them. */
const BANK_ROWS = [
  ['BANK_ADDRESS', 'address'],
  ['BANK_BRANCH', 'branch'],
  ['BANK_BRANCH_ADDRESS', 'branch_address'],
  ['BANK_BANK_CODE', 'bank_code'],
  ['BANK_SORT_CODE', 'sort'],
  ['BANK_ACCOUNT', 'account'],
  ['BANK_ACCOUNT_TYPE', 'account_type'],
  ['BANK_IBAN', 'iban'],
  ['BANK_BIC', 'bic'],
  ['BANK_SWIFT', 'swift'],
  ['BANK_ROUTING', 'routing'],
  ['BANK_INSTITUTION', 'institution'],
  ['BANK_TRANSIT', 'transit'],
] as const

/** What people type first at their bank. */
const TYPING_ORDER = [
  'REFERENCE NAME BANK_TRANSIT BANK_INSTITUTION BANK_SORT_CODE BANK_IBAN BANK_BIC BANK_SWIFT BANK_ACCOUNT',
  'BANK_ROUTING BANK_NAME BANK_ADDRESS ADDRESS BANK_BRANCH_ADDRESS BANK_ACCOUNT_TYPE ACCOUNT BANK_BRANCH',
  'BANK_BANK_CODE BSB PAY_ID URL',
].flatMap(names => names.split(' '))

type Row = readonly [name: string, value: unknown, labelKey?: string]

const listRows = (asset: string, info: FiatDepositInformation, method: string): readonly Row[] => {
  const { name, address, url, reference, bank } = info
  const service = readServiceDetails(info.miscellaneous)
  const account = service?.account
  return [
    ['REFERENCE', reference && writeReference(reference, asset, method)],
    ...(service ? [] : [['NAME', name] as const]),
    ['BANK_NAME', bank?.name, asset === 'AUD' ? 'NAME' : 'BANK_NAME'],
    ['ACCOUNT', typeof account === 'string' ? account : undefined],
    ['BSB', service?.bsb],
    ['PAY_ID', service?.ref],
    ['ADDRESS', address, method === 'BLINC' ? 'BLINC_ID' : 'ADDRESS'],
    ['URL', url],
    ...BANK_ROWS.map(([row, detail]) => [row, bank?.[detail]] as const),
  ]
}

/** All that a bank asks for, labelled. `zimMobileSorting` puts first what people type first. */
export const getFiatDepositAddressDetails = (
  asset: string,
  info: FiatDepositInformation,
  method: string,
  zimMobileSorting = false,
): readonly FiatDepositDetailRow[] => {
  const rows = listRows(asset, info, method).flatMap(([name, value, labelKey = name]) => {
    if (value === undefined || value === null) return []
    const label = i18next.t(`DEPOSITS.DETAILS.ITEMS.${labelKey}`)
    return {
      name,
      label,
      value: value as string,
      ...(name === 'REFERENCE' && { hasReference: value !== '' }),
    }
  })
  return zimMobileSorting
    ? rows.toSorted((one, other) => TYPING_ORDER.indexOf(one.name) - TYPING_ORDER.indexOf(other.name))
    : rows
}
