import { withTimeout } from 'es-toolkit/promise'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import {
  getDocuments,
  uploadDocument as sendDocument,
  type DocumentsRecord,
  type UploadedDocument,
} from '@veltra/api/operations/documents'
import { sessionChange$ } from '@veltra/framework/session'
import { isPendingOrValidStatus } from '@veltra/onboarding/documents/documentStatus'
import type { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { getBackSubType } from '@veltra/onboarding/documents/getMissingDocuments'
import { toFormFile } from '@veltra/platform/files'
import { watchProgress } from './watchProgress'

/** What the user hands in: pictures, or what a vendor has collected in a flow of its own. */
export interface NewDocument {
  documentType: DocumentType
  documentSubType: number
  documentUri?: string
  documentBackUri?: string
  flowId?: string
}

interface UploadSteps {
  /** What the exchange had before. */
  known: readonly UploadedDocument[]
  /** Fails once the user has changed. */
  checkSession: () => void
  /** Gets the part that is sent, from 0 to 1. */
  onProgress: (part: number) => void
}

/** An upload that may lie with the exchange although nobody has heard so. */
interface OpenUpload {
  /** The ids of all documents from before. */
  before: ReadonlySet<string>
  file: string
  isAccepted: boolean
}

export interface Receipt {
  /** All that the exchange has now. */
  documents: DocumentsRecord
  /** An earlier file has arrived after all. The exchange takes no other as long as it looks at that one. */
  isOfEarlierFile: boolean
}

/** By what was uploaded. They outlast the screen, as the exchange refuses a document that it gets twice. */
const openUploads = new Map<string, OpenUpload>()
sessionChange$.subscribe(() => openUploads.clear())

/** The exchange knows what it gets by these numbers, which it expects before the pictures. */
const createForm = async (document: NewDocument) => {
  const { documentType, documentSubType, documentUri, documentBackUri } = document
  const form = new FormData()
  const append = async (name: string, uri: string) => {
    const fileName = uri.split(/[/\\]/).at(-1) ?? name
    form.append(name, await toFormFile({ uri, name: fileName, type: 'image/jpeg' }))
  }
  form.append('type', String(documentType))
  form.append('sub_type', String(documentSubType))
  if (documentBackUri)
    form.append('back_sub_type', String(getBackSubType(documentSubType) ?? documentSubType))
  if (documentUri) await append('front', documentUri)
  if (documentBackUri) await append('back', documentBackUri)
  return form
}

const createPayload = (document: NewDocument) => {
  const { documentType, documentSubType, flowId } = document
  return flowId
    ? { type: documentType, sub_type: documentSubType, flow_id: flowId, method: 2 }
    : createForm(document)
}

const send = async (document: NewDocument, { checkSession, onProgress }: UploadSteps) => {
  const payload = await createPayload(document)
  checkSession()
  const { signal, report, stop } = watchProgress(onProgress)
  try {
    await sendDocument({ payload, options: { signal, onUploadProgress: report } })
  } finally {
    // Who has signed out sends nothing more.
    stop()
  }
}

const PATIENCE_IN_MS = 20_000

/** Nobody can leave meanwhile, and phones may wait for ever for an answer. */
const readDocuments = async () => {
  const { data } = await withTimeout(() => getDocuments(), PATIENCE_IN_MS)
  return data.result
}

const getFile = ({ documentUri, documentBackUri, flowId }: NewDocument) =>
  [documentUri, documentBackUri, flowId].join()

const hasArrived = (
  { documentType, documentSubType, flowId }: NewDocument,
  { before, isAccepted }: OpenUpload,
  uploads: readonly UploadedDocument[],
) => {
  const copies = uploads.filter(
    ({ id, type_key, sub_type_key }) =>
      !before.has(id) && type_key === documentType && (!!flowId || sub_type_key === documentSubType),
  )
  return copies.length > 0 ? copies.some(({ status }) => isPendingOrValidStatus(status)) : isAccepted
}

/**
 * Hands a document in. After a failure it may be called again: what has arrived although its answer got lost isn't sent once
 * more.
 */
export const uploadDocument = async (document: NewDocument, steps: UploadSteps): Promise<Receipt> => {
  const key = `${document.documentType}-${document.documentSubType}`
  const file = getFile(document)
  const earlier = openUploads.get(key)
  if (earlier) {
    const documents = await readDocuments()
    steps.checkSession()
    if (hasArrived(document, earlier, documents.documents_uploaded)) {
      openUploads.delete(key)
      return { documents, isOfEarlierFile: earlier.file !== file }
    }
  }
  const upload = {
    file,
    before: earlier?.before ?? new Set(steps.known.map(({ id }) => id)),
    isAccepted: false,
  }
  openUploads.set(key, upload)
  try {
    await send(document, steps)
  } catch (error) {
    if (isRefusal(error)) openUploads.delete(key)
    throw error
  }
  steps.checkSession()
  upload.isAccepted = true
  const documents = await readDocuments()
  openUploads.delete(key)
  return { documents, isOfEarlierFile: false }
}
