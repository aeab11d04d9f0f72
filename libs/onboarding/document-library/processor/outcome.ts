import { deleteDocument } from '@veltra/api/operations/documents'
import { getDocumentStatus } from '../../documents/documentStatus'
import type { UserDocument } from '../records/documents'
import type { ProcessorContext } from '../records/processor'

/** The exchange has all that it needs from the user for now. */
export const isSuccess =
  ({ documentsRequired }: ProcessorContext) =>
  () =>
    documentsRequired.complete && documentsRequired.allDocsUploaded

/** Companies have more to do after their documents. */
export const noSuccessFireworks = (_context: ProcessorContext) => () => false

/** Whether the user may take a document back. */
export const documentDeleteAllowed = ({ status }: UserDocument) => getDocumentStatus(status) !== 'VERIFIED'

export const deleteDocuments = (ids: readonly string[]) =>
  Promise.all(ids.map(id => deleteDocument({ path: { id } })))
