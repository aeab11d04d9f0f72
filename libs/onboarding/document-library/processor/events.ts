import type { DataDeps, Upload } from '../records/processor'
import type { UserDocuments } from '../records/documents'

interface DocumentKeys {
  docTypeKey?: number
  docSubTypeKey?: number
}

export interface UploadEvent extends DocumentKeys, Upload {
  type: 'UPLOAD'
  preUploadCB?: (
    files: Upload['files'],
    docTypeKey: number,
    docSubTypeKey: number,
    tags: Upload['tags'],
  ) => Partial<Upload>
  postUploadCB?: (documents: UserDocuments) => void
}

export interface VendorUploadEvent extends Pick<DocumentKeys, 'docTypeKey'>, Pick<Upload, 'tags'> {
  type: 'UPLOAD_VENDOR'
  vendor: string
  /** What the vendor calls its inquiry. */
  docFlowId?: string
  postUploadCB?: (documents: UserDocuments) => void
}

/** What an upload tells while it runs, and at its end. */
export type UploadProgressEvent =
  | (Required<DocumentKeys> & {
      type: 'SET_UPLOAD_PROGRESS'
      progressEvent: { loaded: number; total: number }
    })
  | (Required<DocumentKeys> & { type: 'REMOVE_UPLOAD_PROGRESS' })
  | { type: 'UPLOAD_SUCCESS'; data: UserDocuments }
  | { type: 'UPLOAD_FAILURE'; data: unknown }

/** The end of a read: the first of a flow, or one that looks for the end of a review. */
type ReadEvent =
  | { type: 'done.invoke.getInitialDocuments' | 'done.invoke.pollDocuments'; data: UserDocuments }
  | { type: 'error.invoke.getInitialDocuments' | 'error.invoke.pollDocuments'; data: unknown }

export type ProcessorEvent =
  | UploadEvent
  | VendorUploadEvent
  | UploadProgressEvent
  | ReadEvent
  | { type: 'SELECT_SUBTYPE'; categoryType: string; categorySubType: number }
  | ({ type: 'CONDITIONAL_REFRESH' } & Pick<DataDeps, 'formValues'>)
  | ({ type: 'UBO_REFRESH' } & Pick<DataDeps, 'uboId'>)
  | { type: 'RETRY' }

export type EventOf<Type extends ProcessorEvent['type']> = Extract<ProcessorEvent, { type: Type }>
