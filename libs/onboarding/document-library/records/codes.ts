import { DocumentType } from '../../documents/documentTypes'

/** What a document proves, by the numbers of the exchange. Its codes for them are these names. */
export const DocTypeKey = { ...DocumentType, SecondaryID: 4, Business: 5 } as const

/** What a document is, by the numbers of the exchange. Its codes for them are these names. */
export const DocSubTypeKey = {
  Passport: 11,
  DriversLicense: 12,
  IDCard: 13,
  UtilityBill: 31,
  ResidenceCert: 34,
  PassportAddressPage: 35,
  TaxReceipt: 36,
  SocialInsurancePaymentReceipt: 37,
  ShareholderRegister: 51,
  ResidenceCard: 81,
  SpecialPermanentResidenceCard: 83,
  IDHeadshot: 88,
  Selfie: 89,
} as const

export type DocTypeCode = keyof typeof DocTypeKey
export type DocSubTypeCode = keyof typeof DocSubTypeKey

/** Who looks at a document. */
export const DocumentFlag = {
  Automatic: 'AUTOMATIC',
  Manual: 'MANUAL',
  DoubleCheck: 'DOUBLE_CHECK',
} as const

/** Documents whose id begins so are the exchange's own. */
export const RESERVED_DOCUMENT_PREFIX = 'RESERVED-'

const PICTURES_OF_FACES: readonly number[] = [DocSubTypeKey.IDHeadshot, DocSubTypeKey.Selfie]

/** Whether one form of a document does as well as the other. */
export const areSameSubTypes = (one: number, other: number) =>
  one === other || (PICTURES_OF_FACES.includes(one) && PICTURES_OF_FACES.includes(other))
