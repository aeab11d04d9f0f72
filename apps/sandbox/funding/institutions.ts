import type { PlaidInstitution } from '@veltra/api/operations/linkedAccountRecords'

const CITIES: Record<string, string> = {
  AT: 'Vienna Graz Linz Salzburg Innsbruck',
  BE: 'Antwerp Bruges Ghent Leuven',
  DE: 'Berlin Bremen Cologne Dresden Hamburg Hanover Leipzig Munich Nuremberg Stuttgart',
  EE: 'Tallinn Tartu',
  ES: 'Bilbao Granada Madrid Seville Valencia',
  FI: 'Espoo Helsinki Oulu Tampere Turku',
  FR: 'Bordeaux Lille Lyon Marseille Nantes Paris Toulouse',
  GB: 'Bristol Cardiff Glasgow Leeds London Manchester York',
  IE: 'Cork Dublin Galway',
  IT: 'Bologna Florence Genoa Milan Naples Turin',
  LT: 'Kaunas Vilnius',
  LV: 'Liepaja Riga',
  NL: 'Amsterdam Delft Groningen Leiden Utrecht',
  PT: 'Braga Coimbra Lisbon Porto',
}

/** Nobody there pays in euros. */
const WITHOUT_SEPA = 'GB'

/** Wherever people pay in euros, with a brand of its own for companies. */
const LARGE_IN = Object.keys(CITIES).filter(country => country !== WITHOUT_SEPA)
const LARGE = ['First Sandbox Bank', 'Harbour Savings', 'Meadow Credit Union', 'Northlight Bank'].flatMap(
  name => [
    { name, countries: LARGE_IN },
    { name, subname: 'Business', countries: LARGE_IN },
  ],
)
const LOCAL = Object.entries(CITIES).flatMap(([country, cities]) =>
  cities
    .split(' ')
    .flatMap(city =>
      ['Savings Bank', 'People’s Bank'].map(kind => ({ name: `${city} ${kind}`, countries: [country] })),
    ),
)

/** Banks in Europe at which users can pay. None of them exists, and every other one pays at once. */
export const INSTITUTIONS = [...LARGE, ...LOCAL].map(({ countries, ...names }, index): PlaidInstitution => ({
  institution_id: `ins_${index + 1}`,
  ...names,
  display_name: Object.values(names).join(' '),
  country_codes: countries,
  payment_initiation_metadata: {
    supports_sepa_instant: index % 2 === 0 && !countries.includes(WITHOUT_SEPA),
  },
}))
