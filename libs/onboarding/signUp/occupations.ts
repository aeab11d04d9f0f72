/** What the exchange wants to know of the user's work, in the order in which it is offered. */
export const occupations = [
  { id: 77, key: 'AGRICULTURE' },
  { id: 4, key: 'BUSINESS_MANAGEMENT' },
  { id: 37, key: 'COMPUTERS_AND_IT' },
  { id: 78, key: 'CONSTRUCTION' },
  { id: 7, key: 'EDUCATION' },
  { id: 10, key: 'FINANCE' },
  { id: 12, key: 'GOVERNMENT' },
  { id: 13, key: 'HEALTHCARE' },
  { id: 14, key: 'HOSPITALITY' },
  { id: 18, key: 'MANUFACTURING' },
  { id: 19, key: 'MARKETING' },
  { id: 79, key: 'MEDIA' },
  { id: 80, key: 'SCIENCE' },
  { id: 75, key: 'SELF_EMPLOYED' },
  { id: 26, key: 'STUDENT' },
  { id: 71, key: 'TECHNICAL_SERVICES' },
  { id: 81, key: 'TRANSPORTATION' },
  { id: 76, key: 'UNEMPLOYED' },
  { id: 29, key: 'OTHER' },
] as const

export type Occupation = (typeof occupations)[number]
