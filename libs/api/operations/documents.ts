import { CsrfContextId } from '../CsrfContextId'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('documents')

/** A document that the user has handed in. */
export interface UploadedDocument {
  id: string
  name?: string
  file_size?: number
  /** The document whose back this is. */
  backof?: string | null
  /** "CHECK", "UNPROCESSED", "REVIEW", "VERIFIED", "FAILED", "INVALID" or "DUPLICATE". */
  status: string
  type_code: string
  type_key: number
  type_text?: string
  sub_type_code: string
  sub_type_key: number
  sub_type_text?: string
  flags?: unknown
  error_reasons?: string[]
  tags?: Record<string, unknown>[]
  /** Unix seconds. */
  upload_timestamp: number
}

/** A kind of document that proves something, and the forms that it may have. */
export interface DocumentRequirement {
  key: number
  code: string
  text?: string
  sub_types?: { key: number; code?: string; text?: string; requires_back: boolean }[]
}

export interface DocumentsRecord {
  documents_uploaded: UploadedDocument[]
  /** By tier. */
  documents_required?: Record<string, DocumentRequirement[]>
  documents_optional?: Record<string, DocumentRequirement[]>
  documents_conditional?: Record<string, DocumentRequirement[]>
  /** In pixels. */
  file_upload_restrictions?: Partial<Record<'width_min' | 'height_min' | 'width_max' | 'height_max', number>>
}

/** A document without a file of its own, such as one that a verification service has collected. */
export interface DocumentUpload {
  type: string | number
  sub_type?: string | number
  flow_id?: string
  method: number
}

export const deleteDocument = operation('deleteDocument', 'DELETE /documents/{id}')
export const getDocuments = operation('getDocuments', 'GET /documents', {
  result: shape<DocumentsRecord>,
  lists: { documents_uploaded: ['id', 'status'] },
})
export const uploadDocument = operation('uploadDocument', 'POST /documents', {
  csrf: CsrfContextId.DOCUMENT_MANAGER,
  payload: shape<DocumentUpload | FormData>,
  isUpload: true,
})
