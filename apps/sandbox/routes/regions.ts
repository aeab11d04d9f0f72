/*
 * Answers questions about places: how far a region is served, what a country's phone numbers,
 * postcodes and provinces look like, and which addresses match some typed text. The answers come
 * from the constant tables below, and nothing is stored between requests. An address prediction
 * therefore packs country, town index and street into its id, and the details handler unpacks them
 * again. Registration uses findRegion to turn a province into an id and a name.
 */
import { getAddressDetails, getAddressPredictions } from '@veltra/api/operations/thirdParty'
import { getBaselRisk, type BaselRisk } from '@veltra/api/operations/baselRisk'
import { getCountryInfoV2 } from '@veltra/api/operations/locale'
import { getReferralEligibility } from '@veltra/api/operations/rewards'
import { readText } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { anyone, signedIn } from '../http/route'

/** Countries whose people the exchange can't serve, or only in part. */
const RISKS: Record<string, BaselRisk> = {
  KP: { code: 'red', restricted: true },
  IR: { code: 'red', restricted: true },
  'US:NY': { code: 'red', restricted: true },
  JP: { code: 'yellow', restricted: false },
}

/**
 * Stands in for any region without an entry. Keys are matched whole, so 'US:NY' is restricted
 * while 'US' alone gets this.
 */
const NO_RISK: BaselRisk = { code: 'green', restricted: false }

/** "CA California" for each region. */
const REGIONS: Record<string, string> = {
  US: 'AL Alabama,AK Alaska,AZ Arizona,AR Arkansas,CA California,CO Colorado,CT Connecticut,DE Delaware,DC District of Columbia,FL Florida,GA Georgia,HI Hawaii,ID Idaho,IL Illinois,IN Indiana,IA Iowa,KS Kansas,KY Kentucky,LA Louisiana,ME Maine,MD Maryland,MA Massachusetts,MI Michigan,MN Minnesota,MS Mississippi,MO Missouri,MT Montana,NE Nebraska,NV Nevada,NH New Hampshire,NJ New Jersey,NM New Mexico,NY New York,NC North Carolina,ND North Dakota,OH Ohio,OK Oklahoma,OR Oregon,PA Pennsylvania,PR Puerto Rico,RI Rhode Island,SC South Carolina,SD South Dakota,TN Tennessee,TX Texas,UT Utah,VT Vermont,VA Virginia,WA Washington,WV West Virginia,WI Wisconsin,WY Wyoming',
  CA: 'AB Alberta,BC British Columbia,MB Manitoba,NB New Brunswick,NL Newfoundland and Labrador,NT Northwest Territories,NS Nova Scotia,NU Nunavut,ON Ontario,PE Prince Edward Island,QC Quebec,SK Saskatchewan,YT Yukon',
  AU: 'ACT Australian Capital Territory,NSW New South Wales,NT Northern Territory,QLD Queensland,SA South Australia,TAS Tasmania,VIC Victoria,WA Western Australia',
}

type Locale = { country_code: string; telephone_digits?: number[]; zip_format?: string }

/**
 * Each zip_format is the source text of a regular expression, which is why its backslashes are
 * doubled. The American one takes 12345 as well as 12345-6789.
 */
const LOCALES: Record<string, Locale> = {
  US: { country_code: 'USA', telephone_digits: [10], zip_format: '^\\d{5}(-\\d{4})?$' },
  CA: { country_code: 'CAN', telephone_digits: [10], zip_format: '^[A-Za-z]\\d[A-Za-z] ?\\d[A-Za-z]\\d$' },
  AU: { country_code: 'AUS', telephone_digits: [9], zip_format: '^\\d{4}$' },
  DE: { country_code: 'DEU', telephone_digits: [10, 11], zip_format: '^\\d{5}$' },
  FR: { country_code: 'FRA', telephone_digits: [9], zip_format: '^\\d{5}$' },
  NL: { country_code: 'NLD', telephone_digits: [9], zip_format: '^\\d{4} ?[A-Za-z]{2}$' },
  ID: { country_code: 'IDN', telephone_digits: [9, 10], zip_format: '^\\d{5}$' },
  MY: { country_code: 'MYS', telephone_digits: [9], zip_format: '^\\d{5}$' },
}

/** The regions of a country by id. */
function regionsOf(country: string) {
  // An id is the place in the list counted from 1, so inserting or moving an entry changes the ids
  // after it. In the US list CA comes fifth and has the id 5.
  const regions = REGIONS[country]?.split(',').map((region, index) => {
    // Only the first word is the abbreviation. 'NY New York' gives NY and, joined again, 'New
    // York'.
    const [abbr = '', ...name] = region.split(' ')
    return [String(index + 1), { abbr, name: name.join(' ') }] as const
  })
  // A country without a list gives undefined, not an empty object, and findRegion allows for that.
  return regions && Object.fromEntries(regions)
}

/** By its id, or by its name where the country has no ids. */
export function findRegion(country: string, region: unknown) {
  // The id is compared as text, so 5 and '5' both find California. Ids start at 1, which leaves 0
  // free to mark a region known by name only.
  const known = regionsOf(country)?.[String(region)]
  return { id: known ? Number(region) : 0, name: known?.name ?? String(region) }
}

const TOWNS = ['Springfield', 'Riverside', 'Oakwood']
/** Where they have other than five digits. */
const POSTCODES: Record<string, string | undefined> = { CA: 'K1A 0B1', AU: '2600', NL: '1012 AB' }

export const regionRoutes = [
  anyone(getBaselRisk, ({ params }) => RISKS[params.region] ?? NO_RISK),

  anyone(getReferralEligibility, ({ query }) => ({
    eligible_region: !RISKS[readText(query, 'region')]?.restricted,
  })),

  anyone(getCountryInfoV2, ({ params }) => {
    // A country outside the table still gets an answer: 'xx' gives the code 'XX' and no provinces.
    const code = params.country_code.toUpperCase()
    return { ...(LOCALES[code] ?? { country_code: code }), provinces: regionsOf(code) }
  }),

  // There is no register of streets here: whatever is typed exists in three towns.
  signedIn(getAddressPredictions, ({ query }) => {
    const street = readText(query, 'input')
    const country = readText(query, 'country').toUpperCase()
    return TOWNS.map((town, index) => ({
      id: `${country}:${index}:${street}`,
      address: `${street}, ${town}`,
    }))
  }),

  signedIn(getAddressDetails, ({ query }) => {
    // The street comes last in the pattern, so it may contain colons itself. An id that doesn't
    // match leaves index undefined, which finds no town and is refused below, as is an index from
    // 3 to 9.
    const [, country = '', index, street] = /^(\w*):(\d):(.+)$/.exec(readText(query, 'id')) ?? []
    const city = TOWNS[Number(index)]
    if (!city) throw invalidArgument('id', query.id)
    // Countries not listed in POSTCODES get five digits ending in the town index, such as 10001
    // for Riverside.
    const postcode = POSTCODES[country] ?? `1000${index}`
    return { address_components: { address_1: street, city, postal_code: postcode } }
  }),
]
