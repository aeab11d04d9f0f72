/**
 * Finds the quote currency for a country, with US dollars where the country is missing or unknown.
 * The table is written by currency and turned round once, at load, into a lookup by country: "LI"
 * gives "CHF", while "li" falls back to "USD", as codes must be upper-case.
 */
const FALLBACK_QUOTE = 'USD'

/**
 * A line that goes on needs its space at the end, or two codes would merge into one. A country
 * listed twice would get the later currency.
 */
const COUNTRIES_BY_QUOTE = {
  EUR:
    'AD AL AT AX BA BE BG BL BY CY CZ DE DK EE ES FI FR GF GL GP GR HR HU IE IS IT LT LU LV MC MD ME MK MQ MT ' +
    'NL NO PL PM PT RE RO RS SE SI SK SM TR UA VA YT',
  GBP: 'GB GG GI IM JE',
  CHF: 'CH LI',
  AUD: 'AU NZ',
  JPY: 'JP',
  CAD: 'CA',
  AED: 'AE',
  USD:
    'AF AG AI AM AO AQ AR AS AW AZ BB BD BF BH BI BJ BM BN BO BQ BR BS BT BV BW BZ CC CD CF CG CI CK CL CM CN CO ' +
    'CR CV CW CX DJ DM DO DZ EC EG EH ER ET FJ FK FM FO GA GD GE GH GM GN GQ GS GT GU GW GY HK HM HN HT ID IL IN ' +
    'IO IQ JM JO KE KG KH KI KM KN KR KW KY KZ LA LB LC LK LR LS LY MA MF MG MH ML MM MN MO MP MR MS MU MV MW MX ' +
    'MY MZ NA NC NE NF NG NI NP NR NU OM PA PE PF PG PH PK PN PR PS PW PY QA RU RW SA SB SC SD SG SH SJ SL SN SO ' +
    'SR SS ST SV SX SZ TC TD TF TG TH TJ TK TL TM TN TO TT TV TW TZ UG UM US UY UZ VC VE VG VI VN VU WF WS YE ZA ' +
    'ZM ZW',
}

/** Currency by upper-case country code. */
export const defaultAppQuotes: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(COUNTRIES_BY_QUOTE).flatMap(([quote, countries]) =>
    countries.split(' ').map(country => [country, quote]),
  ),
)

/** The quote currency with which a new installation starts. */
export const defaultAppQuote = (country?: string) => (country && defaultAppQuotes[country]) || FALLBACK_QUOTE
