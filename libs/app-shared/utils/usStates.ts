const NAMES_BY_CODE = {
  AL: 'Alabama',
  AK: 'Alaska',
  AZ: 'Arizona',
  AR: 'Arkansas',
  CA: 'California',
  CO: 'Colorado',
  CT: 'Connecticut',
  DE: 'Delaware',
  DC: 'District of Columbia',
  FL: 'Florida',
  GA: 'Georgia',
  HI: 'Hawaii',
  ID: 'Idaho',
  IL: 'Illinois',
  IN: 'Indiana',
  IA: 'Iowa',
  KS: 'Kansas',
  KY: 'Kentucky',
  LA: 'Louisiana',
  ME: 'Maine',
  MD: 'Maryland',
  MA: 'Massachusetts',
  MI: 'Michigan',
  MN: 'Minnesota',
  MS: 'Mississippi',
  MO: 'Missouri',
  MT: 'Montana',
  NE: 'Nebraska',
  NV: 'Nevada',
  NH: 'New Hampshire',
  NJ: 'New Jersey',
  NM: 'New Mexico',
  NY: 'New York',
  NC: 'North Carolina',
  ND: 'North Dakota',
  OH: 'Ohio',
  OK: 'Oklahoma',
  OR: 'Oregon',
  PA: 'Pennsylvania',
  PR: 'Puerto Rico',
  RI: 'Rhode Island',
  SC: 'South Carolina',
  SD: 'South Dakota',
  TN: 'Tennessee',
  TX: 'Texas',
  UT: 'Utah',
  VT: 'Vermont',
  VA: 'Virginia',
  WA: 'Washington',
  WV: 'West Virginia',
  WI: 'Wisconsin',
  WY: 'Wyoming',
} as const

export type UsStateCode = keyof typeof NAMES_BY_CODE

const CODES = Object.keys(NAMES_BY_CODE) as UsStateCode[]
const CODES_BY_NAME = new Map<string, UsStateCode>(CODES.map(code => [NAMES_BY_CODE[code], code]))
/** An account profile counts the states in the order of the table, from 1. */
const CODES_BY_ID = new Map(CODES.map((code, index) => [String(index + 1), code]))

/** The name has to be written as the table has it. */
export const getStateCodeFromName = (name: string | undefined) => (name ? CODES_BY_NAME.get(name) : undefined)

export const getStateCodeFromId = (provinceId: string | number | undefined) =>
  provinceId ? CODES_BY_ID.get(String(provinceId)) : undefined
