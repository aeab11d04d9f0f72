import type { ProcessorEvent } from '../processor/events'
import { takesSubType } from '../records/categories'
import { DocumentFlag, RESERVED_DOCUMENT_PREFIX } from '../records/codes'
import type { UserDocument } from '../records/documents'
import type { ProcessorContext } from '../records/processor'

const isUnprocessedAutomatic = ({ status, flags }: UserDocument) =>
  status === 'UNPROCESSED' && flags === DocumentFlag.Automatic

/** Something will be known in a moment. */
export const waitingOnAutomatedCheck = ({ documentsUploaded }: ProcessorContext) =>
  documentsUploaded.some(isUnprocessedAutomatic)

/** What has come since the upload began. A vendor decides itself on the form of a document. */
export const getNewDocuments = (
  documents: readonly UserDocument[],
  { initialUploadedDocuments = [] }: ProcessorContext,
  docTypeKey?: number,
  docSubTypeKey?: number,
) =>
  documents.filter(
    ({ id, typeKey, subTypeKey }) =>
      !id.startsWith(RESERVED_DOCUMENT_PREFIX) &&
      typeKey === docTypeKey &&
      (docSubTypeKey === undefined || subTypeKey === docSubTypeKey) &&
      !initialUploadedDocuments.some(initial => initial.id === id),
  )

/** The exchange has looked at what was uploaded, so that the user can go on. */
export const shouldStopPolling = (context: ProcessorContext, event: ProcessorEvent) => {
  if (event.type !== 'done.invoke.pollDocuments') return false
  const { documentsUploaded } = event.data
  const { uploadingDocTypeKey: typeKey, uploadingDocSubTypeKey: subTypeKey } = context
  if (context.vendor === 'Persona')
    return !documentsUploaded.some(it => it.typeKey === typeKey && it.status === 'UNPROCESSED')
  const newest = getNewDocuments(documentsUploaded, context, typeKey, subTypeKey).at(-1)
  return !!newest && !isUnprocessedAutomatic(newest)
}

/** Leaves a document to people that the automatic check takes too long for, so that the user can go on. */
export const setDocumentErrorOnTimeout = (
  context: ProcessorContext,
  { type }: ProcessorEvent,
): Partial<ProcessorContext> => {
  if (type !== 'done.invoke.getInitialDocuments' && type !== 'done.invoke.pollDocuments') return {}
  const { documentsUploaded, documentsRequired, uploadingDocTypeKey, uploadingDocSubTypeKey } = context
  const uploaded = getNewDocuments(documentsUploaded, context, uploadingDocTypeKey, uploadingDocSubTypeKey)
  const front = uploaded.findLast(({ backOf }) => !backOf)
  if (!front) return {}
  const document = { ...front, flags: DocumentFlag.Manual }
  return {
    documentsUploaded: documentsUploaded.map(it => (it === front ? document : it)),
    documentsRequired: {
      ...documentsRequired,
      categories: documentsRequired.categories.map(category =>
        category.key === uploadingDocTypeKey && takesSubType(category, document.subTypeKey)
          ? { ...category, categoryDocument: document }
          : category,
      ),
    },
  }
}
