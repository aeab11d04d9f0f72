import { operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('locale', outlivesSession)

/** How people of a country write their addresses and numbers. */
export interface CountryInfo {
  country_code?: string
  telephone_digits?: unknown
  zip_format?: string | null
  provinces?: unknown
}

export const getCountryInfo = operation('getCountryInfo', 'GET /locale/{country_code}', {
  isPlainReply: true,
})
export const getCountryInfoV2 = operation('getCountryInfoV2', 'GET /locale/v2/{country_code}', {
  result: shape<CountryInfo>,
})
