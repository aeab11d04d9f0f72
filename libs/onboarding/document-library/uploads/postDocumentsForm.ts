import { BASE_PATH } from '@veltra/api/address'
import { CsrfContextId } from '@veltra/api/CsrfContextId'
import { HttpHeaderContentType } from '@veltra/api/HttpHeaderContentType'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { objectToFormData } from '@veltra/api/payload'
import { dropEmpty, readLists } from '@veltra/api/readLists'
import type { HttpRequest, HttpResponse } from '../http/client'
import { request } from '../http/request'
import { fromVIADocuments, type DocumentTag } from '../records/documents'

const DOCUMENTS_ENDPOINT = `${BASE_PATH}/documents`

const unwrapResult = ({ data }: HttpResponse) => {
  if (!data?.result) throw new Error('The exchange has told nothing about the documents')
  const documents = readLists(dropEmpty(data.result), { documents_uploaded: ['id', 'status'] }, 'documents')
  return fromVIADocuments(documents as DocumentsRecord)
}

/** All documents of the user. */
export const readDocuments = () => request({ url: DOCUMENTS_ENDPOINT }).then(unwrapResult)

interface DocumentForm {
  formData: FormData
  onUploadProgress?: HttpRequest['onUploadProgress']
}

export const postDocumentsForm = ({ formData, onUploadProgress }: DocumentForm) =>
  request(
    {
      method: 'POST',
      url: DOCUMENTS_ENDPOINT,
      headers: { 'Content-Type': HttpHeaderContentType.FormData },
      data: formData,
      onUploadProgress,
    },
    CsrfContextId.DOCUMENT_MANAGER,
  ).then(unwrapResult)

interface FileUpload {
  files: readonly Blob[]
  docType: number
  docSubType: number
  tags?: readonly DocumentTag[]
  onUploadProgress?: HttpRequest['onUploadProgress']
}

interface VendorUpload {
  docType: number
  vendor?: string
  /** What the vendor calls its inquiry. */
  docFlowId: string
  tags?: readonly DocumentTag[]
}

type DocumentUpload = Partial<FileUpload & VendorUpload> & Pick<FileUpload, 'docType'>

export const createFormDataVweb = (upload: DocumentUpload) => {
  const { files = [], docType, docSubType, docFlowId, vendor, tags = [] } = upload
  const [front, back] = files
  const isOfVendor = docFlowId && vendor
  return objectToFormData({
    front,
    back,
    back_sub_type: back && docSubType,
    type: docType,
    sub_type: docSubType,
    tags: tags.length > 0 ? JSON.stringify(tags) : undefined,
    flow_id: isOfVendor ? docFlowId : undefined,
    method: isOfVendor ? vendor : undefined,
  })
}

export const uploadVwebDocument = ({ onUploadProgress, ...upload }: FileUpload) =>
  postDocumentsForm({ formData: createFormDataVweb(upload), onUploadProgress })

/** Hands in what a vendor has collected. */
export const uploadVwebVendorDocument = (upload: VendorUpload) =>
  postDocumentsForm({ formData: createFormDataVweb(upload) })
