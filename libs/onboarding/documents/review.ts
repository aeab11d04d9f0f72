import { isEqual } from 'es-toolkit/predicate'
import { orderBy, partition, uniqBy } from 'es-toolkit/array'
import type { DocumentsRecord, UploadedDocument } from '@veltra/api/operations/documents'
import { hasBeenRefused } from './documentStatus'

export type Documents = DocumentsRecord | null | undefined

/**
 * The newest of each type, without the backs. A duplicate says nothing but that the exchange has the document already, so it
 * counts only where there is no other.
 */
export const getGroupedDocuments = (uploads: readonly UploadedDocument[]): UploadedDocument[] => {
  const fronts = uploads.filter(({ backof }) => !backof)
  const newestFirst = orderBy(fronts, [({ upload_timestamp }) => Number(upload_timestamp)], ['asc']).reverse()
  const [copies, documents] = partition(newestFirst, ({ status }) => status === 'DUPLICATE')
  return uniqBy([...documents, ...copies], ({ type_key }) => type_key)
}

const toSet = (keys: readonly number[]) => [...new Set(keys)].toSorted((one, other) => one - other)

/** What is under review. Nothing is until every kind of document that is asked for, and no other, has been handed in. */
export const groupDocumentsForVerification = (documents: Documents): UploadedDocument[] => {
  const uploads = documents?.documents_uploaded ?? []
  const required = documents?.documents_required?.[3] ?? []
  const isComplete = isEqual(
    toSet(required.map(({ key }) => key)),
    toSet(uploads.map(({ type_key }) => type_key)),
  )
  // What was refused doesn't matter any more once a newer one is verified.
  return isComplete ? getGroupedDocuments(uploads).filter(({ status }) => status !== 'VERIFIED') : []
}

export const hasInvalidOrFailedDocuments = (documents: Documents) =>
  groupDocumentsForVerification(documents).some(hasBeenRefused)

export const allDocumentsHasFailed = (documents: Documents) => {
  const grouped = groupDocumentsForVerification(documents)
  return grouped.length > 0 && grouped.every(hasBeenRefused)
}
/** The uploads under verification hold no verified one, so both ask the same. */
export { allDocumentsHasFailed as allDocumentsFailedOrVerified }
