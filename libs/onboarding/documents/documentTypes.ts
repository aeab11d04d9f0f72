/** What a document proves, by the name that the exchange gives it. */
export const DocumentType = { Identity: 1, Residence: 2, IDVerification: 3 } as const

export type DocumentCode = keyof typeof DocumentType
export type DocumentType = (typeof DocumentType)[DocumentCode]

export const DOCUMENT_CODE_MAP = {
  1: 'Identity',
  2: 'Residence',
  3: 'IDVerification',
} as const satisfies Record<DocumentType, DocumentCode>
