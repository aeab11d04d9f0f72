import type { DocumentsRecord, UploadedDocument } from '@veltra/api/operations/documents'
import { isPendingOrValidStatus } from './documentStatus'
import { DocumentType, type DocumentCode } from './documentTypes'
import { getGroupedDocuments } from './review'

const BACK_SUB_TYPES: Readonly<Record<number, number | undefined>> = { 13: 14, 81: 82, 83: 84, 12: 12 }

/** What the back of a document is called. Most have none of their own. */
export const getBackSubType = (subType: number) => BACK_SUB_TYPES[subType]

const isDocumentCode = (code: string): code is DocumentCode => code in DocumentType

/** Any other upload may be the back, as the exchange doesn't always say which is. */
const isBackSideValid = (front: UploadedDocument, uploads: readonly UploadedDocument[]) =>
  uploads.some(
    ({ id, status }) =>
      id !== front.id &&
      (isPendingOrValidStatus(status) || (front.status === 'VERIFIED' && status === 'FAILED')),
  )

/** The kinds of documents that the third tier still asks for; without the one that is being handed in. */
export const getMissingDocuments = (
  { documents_required, documents_uploaded: uploads }: DocumentsRecord,
  current?: DocumentCode,
): DocumentCode[] => {
  const required = documents_required?.[3] ?? []
  const subTypes = required.flatMap(({ sub_types = [] }) => sub_types)
  const needsBack = ({ sub_type_key: key }: UploadedDocument) =>
    getBackSubType(key) !== undefined &&
    subTypes.findLast(subType => subType.key === key)?.requires_back === true

  const present = getGroupedDocuments(uploads)
    .filter(({ status }) => isPendingOrValidStatus(status))
    .filter(upload => !needsBack(upload) || isBackSideValid(upload, uploads))
    .map(({ type_code }) => type_code)
  const codes = new Set(required.map(({ code }) => code))
  return [...codes].filter(isDocumentCode).filter(code => code !== current && !present.includes(code))
}
