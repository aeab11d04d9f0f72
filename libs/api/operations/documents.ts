import { CsrfContextId } from '../CsrfContextId'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('documents')

export const deleteDocument = operation('deleteDocument', 'DELETE /documents/{id}')
export const getDocuments = operation('getDocuments', 'GET /documents')
export const uploadDocument = operation('uploadDocument', 'POST /documents', {
  csrf: CsrfContextId.DOCUMENT_MANAGER,
  payload: shape<Record<string, unknown> | FormData>,
  isUpload: true,
})
