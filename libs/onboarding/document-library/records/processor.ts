import type { RequiredDocuments } from './categories'
import type { DocumentTag, RequirementTable, UserDocument, UserDocuments } from './documents'

/** For what the documents are: a person, a person in the Emirates, a company, what it adds, or one of its owners. */
export type VerificationFlow =
  'Intermediate' | 'Emirates' | 'ZimCorpRegistration' | 'ZimCorpConditional' | 'ZimCorpUbo'

/** What the host knows and the documents depend on. */
export interface DataDeps {
  /** The answers about a company. */
  formValues?: { uboOwners?: readonly unknown[]; [answer: string]: unknown }
  /** The owner of a company whose documents these are. */
  uboId?: string | number
}

export interface Upload {
  /** The front, then the back. */
  files: readonly Blob[]
  tags: readonly DocumentTag[]
}

export interface ProcessorOptions {
  /** In milliseconds. */
  pollInterval?: number
  pollTimeout?: number
  maxDocsInReview?: number
  /** Changes what is sent. */
  preUploadFile?: (
    files: Upload['files'],
    docTypeKey: number,
    docSubTypeKey: number,
    tags: Upload['tags'],
  ) => Partial<Upload> | undefined
  postUploadFile?: (documents: UserDocuments) => void
  /** Changes what the exchange has told. */
  documentsOverride?: (
    documents: UserDocuments,
    country: string,
    dataDeps: DataDeps | undefined,
    options: ProcessorOptions,
  ) => UserDocuments | undefined
}

/** What the processor of a flow's documents knows. */
export interface ProcessorContext {
  applyingTier: number
  /** Two letters. */
  country: string
  verificationFlow: VerificationFlow
  options: ProcessorOptions
  dataDeps?: DataDeps
  /** Those from before the upload that is under way. */
  initialUploadedDocuments?: readonly UserDocument[]
  documentRequirements: RequirementTable
  documentsOptional: RequirementTable
  documentsConditional?: RequirementTable
  documentsUploaded: readonly UserDocument[]
  documentsRequired: RequiredDocuments
  fileUploadRestrictions?: UserDocuments['fileUploadRestrictions']
  uploadingDocTypeKey?: number
  uploadingDocSubTypeKey?: number
  /** By the keys of type and form, in per cent. */
  progressStates: Readonly<Record<number, Readonly<Record<number, number>>>>
  /** Documents that the last upload found refused. */
  retries: readonly UserDocument[]
  /** Failed reads, and reads that found the review still going on. */
  pollingAttempts: number
  apiError?: unknown
  captureException: (error: unknown) => void
  /** Who has collected the document, if it was a vendor. */
  vendor?: string
}
