import { defaultAppQuote } from '@veltra/app-shared/appShared/defaultQuotes'

/** They pay in the currency of the country that they belong to, though their prices start in dollars. */
const TERRITORIES: Readonly<Record<string, string | undefined>> = {
  BV: 'EUR',
  MF: 'EUR',
  SJ: 'EUR',
  TF: 'EUR',
  CC: 'AUD',
  CX: 'AUD',
  NF: 'AUD',
  TV: 'AUD',
  FK: 'GBP',
  SH: 'GBP',
}

/** The currency in which people of a country most likely pay. */
export const getCountryCurrency = (country?: string) =>
  (country && TERRITORIES[country]) || defaultAppQuote(country)
