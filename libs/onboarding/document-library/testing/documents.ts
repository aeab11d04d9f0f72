import type { UploadedDocument } from '@veltra/api/operations/documents'
import { NO_REQUIRED_DOCUMENTS } from '../records/categories'
import { DocSubTypeKey, DocTypeKey, type DocSubTypeCode, type DocTypeCode } from '../records/codes'
import { fromVIADocument, type UserDocuments } from '../records/documents'
import type { ProcessorContext } from '../records/processor'
import { createRequirement } from '../requirements/documentRequirements'

export const IDENTITY = createRequirement('Identity', { Passport: 'front', DriversLicense: 'both sides' })
export const RESIDENCE = createRequirement('Residence', { UtilityBill: 'front' })

/** A document as the exchange tells it, such as `uploaded('A', 'Identity', 'Passport', 'REVIEW')`. */
export const uploaded = (
  id: string,
  type: DocTypeCode,
  subType: DocSubTypeCode,
  status: string,
  more: Partial<UploadedDocument> = {},
): UploadedDocument => ({
  id,
  status,
  type_key: DocTypeKey[type],
  type_code: type,
  sub_type_key: DocSubTypeKey[subType],
  sub_type_code: subType,
  upload_timestamp: 1,
  ...more,
})

export const documentsOf = (...documents: readonly UploadedDocument[]): UserDocuments => ({
  documentsUploaded: documents.map(fromVIADocument),
  documentsRequired: { 3: [IDENTITY, RESIDENCE] },
  documentsOptional: {},
})

export const contextOf = (more: Partial<ProcessorContext> = {}): ProcessorContext => ({
  applyingTier: 3,
  country: 'DE',
  verificationFlow: 'Intermediate',
  options: {},
  documentRequirements: {},
  documentsOptional: {},
  documentsUploaded: [],
  documentsRequired: NO_REQUIRED_DOCUMENTS,
  progressStates: {},
  retries: [],
  pollingAttempts: 0,
  captureException: () => undefined,
  ...more,
})
