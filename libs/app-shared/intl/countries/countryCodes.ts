import en from '../texts/en.json'

/** Every country that the app knows, by its code. */
export const COUNTRY_CODES: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  Object.keys(en.COUNTRIES).map(code => [code, code]),
)

/** The risk service rates each country under its own code. */
export const getCountryCodeForBaselRisk = (country: string | null | undefined) =>
  country ? country.toUpperCase() : undefined
