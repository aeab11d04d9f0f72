import { operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('locale', outlivesSession)

export interface Region {
  /** As the exchange rates it: "NY". */
  abbr: string
  name: string
}

/** How people of a country write their addresses and numbers. */
export interface CountryInfo {
  /** Three letters. */
  country_code?: string
  /** How long a phone number may be. */
  telephone_digits?: readonly number[]
  /** A pattern. */
  zip_format?: string | null
  /** By their ids, which other countries use for theirs. */
  provinces?: Readonly<Record<string, Region>> | null
}

export const getCountryInfo = operation('getCountryInfo', 'GET /locale/{country_code}', {
  isPlainReply: true,
})
export const getCountryInfoV2 = operation('getCountryInfoV2', 'GET /locale/v2/{country_code}', {
  result: shape<CountryInfo>,
})
