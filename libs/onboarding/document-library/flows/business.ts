import type { UploadStates } from '../records/categories'
import { RESERVED_DOCUMENT_PREFIX } from '../records/codes'
import type { Requirement, UserDocument, UserDocuments } from '../records/documents'
import type { DataDeps, ProcessorContext } from '../records/processor'
import { updateDocumentsUploadedStates } from '../states/updateDocumentsUploadedStates'

/** Companies go on at once: people look at their documents later. */
export const categorizeBusinessDocuments = (
  document: UserDocument,
  { key, subTypes }: Requirement,
  states: UploadStates,
  context: ProcessorContext,
) => {
  const { typeKey, subTypeKey, status, name = '' } = document
  const counts =
    typeKey === key &&
    subTypes.some(subType => subType.key === subTypeKey) &&
    status !== 'FAILED' &&
    !name.includes(RESERVED_DOCUMENT_PREFIX)
  return counts ? updateDocumentsUploadedStates(document, states, context, 'final') : states
}

const docPrefixForUbo = (uboId: string) => `ubo-${uboId}-`

const uboIdForDoc = ({ tags = [] }: UserDocument) => tags.find(({ UboId }) => UboId !== undefined)?.UboId

/** Leaves the documents of one owner of the company. */
export const uboDocumentsOverride = (
  documents: UserDocuments,
  _country: string,
  { uboId }: DataDeps = {},
): UserDocuments => {
  if (uboId === undefined) return documents
  const id = String(uboId)
  const isOfOwner = (document: UserDocument) =>
    document.name?.startsWith(docPrefixForUbo(id)) || String(uboIdForDoc(document)) === id
  return { ...documents, documentsUploaded: documents.documentsUploaded.filter(isOfOwner) }
}
