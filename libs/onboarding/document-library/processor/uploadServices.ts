import { runInSession } from '@veltra/framework/session'
import { isPendingOrValidStatus } from '../../documents/documentStatus'
import { getDocumentFlow } from '../flows/getDocumentFlow'
import type { UserDocuments } from '../records/documents'
import type { ProcessorContext } from '../records/processor'
import { getNewDocuments } from '../states/polling'
import { readDocuments, uploadVwebDocument, uploadVwebVendorDocument } from '../uploads/postDocumentsForm'
import type { ProcessorEvent, UploadEvent, UploadProgressEvent, VendorUploadEvent } from './events'

type Send = (event: UploadProgressEvent) => void

/** The documents that concern this flow. */
export const getDocuments = async ({ country, verificationFlow, dataDeps, options }: ProcessorContext) => {
  const documents = await readDocuments()
  // What isn't marked yet is only found beside all others, and the flow sorts them later.
  if (getDocumentFlow(country, verificationFlow).operateAfterUpload) return documents
  return options.documentsOverride?.(documents, country, dataDeps, options) ?? documents
}

/**
 * After a failure, the document may lie with the exchange all the same. A second copy would be refused, so it is looked for
 * before anything is sent again.
 */
const findArrived = async (
  context: ProcessorContext,
  { docTypeKey, ...event }: UploadEvent | VendorUploadEvent,
) => {
  if (!context.apiError) return undefined
  const documents = await getDocuments(context)
  const docSubTypeKey = event.type === 'UPLOAD' ? event.docSubTypeKey : undefined
  const copies = getNewDocuments(documents.documentsUploaded, context, docTypeKey, docSubTypeKey)
  return copies.some(({ status }) => isPendingOrValidStatus(status)) ? documents : undefined
}

const run = async (
  context: ProcessorContext,
  event: UploadEvent | VendorUploadEvent,
  send: Send,
  upload: () => Promise<UserDocuments>,
) => {
  try {
    // All steps are for one user: the next one gets nothing of it.
    const data = await runInSession(async checkSession => {
      const arrived = await findArrived(context, event)
      checkSession()
      return arrived ?? upload()
    })
    event.postUploadCB?.(data)
    context.options.postUploadFile?.(data)
    send({ type: 'UPLOAD_SUCCESS', data })
  } catch (error) {
    send({ type: 'UPLOAD_FAILURE', data: error })
  }
}

const failForMissingInformation = ({ captureException }: ProcessorContext, ...details: unknown[]): never => {
  console.warn(...details)
  const error = new Error('Required information missing for documents POST')
  captureException(error)
  throw error
}

/** Sends pictures, and tells how far they are. */
export const uploadDocument = (context: ProcessorContext, event: ProcessorEvent) => (send: Send) => {
  if (event.type !== 'UPLOAD' || event.files.length === 0) return
  const { docTypeKey, docSubTypeKey, preUploadCB } = event
  if (!docTypeKey || !docSubTypeKey)
    return failForMissingInformation(context, "doc keys weren't set", docTypeKey, docSubTypeKey)

  const { files = event.files, tags = event.tags } =
    preUploadCB?.(event.files, docTypeKey, docSubTypeKey, event.tags) ?? {}
  const keys = { docTypeKey, docSubTypeKey }
  const onUploadProgress = (progressEvent: ProgressEvent) =>
    send(
      progressEvent.loaded < progressEvent.total
        ? { type: 'SET_UPLOAD_PROGRESS', progressEvent, ...keys }
        : { type: 'REMOVE_UPLOAD_PROGRESS', ...keys },
    )
  void run(context, event, send, () =>
    uploadVwebDocument({ files, docType: docTypeKey, docSubType: docSubTypeKey, tags, onUploadProgress }),
  )
}

/** Hands in what a vendor has collected. */
export const uploadVendorDocument = (context: ProcessorContext, event: ProcessorEvent) => (send: Send) => {
  if (event.type !== 'UPLOAD_VENDOR') return
  const { docTypeKey, docFlowId, vendor, tags } = event
  if (!docTypeKey || !docFlowId)
    return failForMissingInformation(context, "doc key or docFlowId wasn't set", docTypeKey, docFlowId)
  void run(context, event, send, () =>
    uploadVwebVendorDocument({ docType: docTypeKey, vendor, docFlowId, tags }),
  )
}
