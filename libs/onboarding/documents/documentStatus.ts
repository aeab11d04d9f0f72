import type { UploadedDocument } from '@veltra/api/operations/documents'

/** How the review of a document stands, for its owner. */
export type DocumentStatus = 'VERIFYING' | 'FAILED' | 'VERIFIED'

export const verifyingStatuses: readonly string[] = ['CHECK', 'UNPROCESSED', 'REVIEW']
export const failedStatuses: readonly string[] = ['FAILED', 'INVALID', 'DUPLICATE']

export const getDocumentStatus = (status: string): DocumentStatus => {
  if (verifyingStatuses.includes(status)) return 'VERIFYING'
  return failedStatuses.includes(status) ? 'FAILED' : 'VERIFIED'
}

/** Nobody has to hand the document in again, at least for now. */
export const isPendingOrValidStatus = (status: string) =>
  status === 'VERIFIED' || verifyingStatuses.includes(status)

/** A duplicate is refused, too, but another copy of it lies with the exchange. */
export const hasBeenRefused = ({ status }: UploadedDocument) => status === 'FAILED' || status === 'INVALID'

export const hasVerificationFailed = (uploads: readonly UploadedDocument[]) =>
  uploads.some(({ status }) => getDocumentStatus(status) === 'FAILED')
