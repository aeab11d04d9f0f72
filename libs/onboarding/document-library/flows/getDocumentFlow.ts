// Part of the package's interface; the app's own screens don't call it.

import type { Category, UploadStates } from '../records/categories'
import { RESERVED_DOCUMENT_PREFIX } from '../records/codes'
import type { Requirement, RequirementTable, UserDocument, UserDocuments } from '../records/documents'
import type { ProcessorContext, ProcessorOptions, VerificationFlow } from '../records/processor'
import {
  getBusinessDocumentRequirements,
  getConditionalBusinessDocumentRequirements,
} from '../requirements/businessRequirements'
import { getJPIntermediateDocumentRequirements } from '../requirements/documentRequirements'
import { updateJPCategoriesPostSelection } from '../requirements/updateJPCategoriesPostSelection'
import { updateDocumentsUploadedStates } from '../states/updateDocumentsUploadedStates'
import { categorizeBusinessDocuments, uboDocumentsOverride } from './business'
import {
  categorizeUAEDocuments,
  getUAEDocumentRequirements,
  uaeDocumentsOverride,
  uaeOperateAfterUpload,
  uaePreUploadFile,
} from './emirates'

/** What a verification does in its own way. */
interface DocumentFlow extends Pick<ProcessorOptions, 'documentsOverride' | 'preUploadFile'> {
  isCorp: boolean
  applyingTier: 3 | 4
  getDocumentsRequirements: (documents: UserDocuments, context: ProcessorContext) => RequirementTable
  categorizeDocuments: (
    document: UserDocument,
    requirement: Requirement,
    states: UploadStates,
    context: ProcessorContext,
  ) => UploadStates
  updateCategoriesPostSelection?: (categories: readonly Category[]) => readonly Category[] | undefined
  operateAfterUpload?: (
    documents: UserDocuments,
    isFromUpload: boolean,
    initialDocuments?: readonly UserDocument[],
  ) => readonly UserDocument[] | undefined
}

const getIntermediateDocumentRequirements = ({ documentsRequired }: UserDocuments) => documentsRequired

const categorizeIntermediateDocuments: DocumentFlow['categorizeDocuments'] = (
  document,
  _requirement,
  states,
  context,
) =>
  document.id.startsWith(RESERVED_DOCUMENT_PREFIX)
    ? states
    : updateDocumentsUploadedStates(document, states, context)

const FLOWS: Readonly<Record<VerificationFlow, DocumentFlow>> = {
  Intermediate: {
    isCorp: false,
    applyingTier: 3,
    getDocumentsRequirements: getIntermediateDocumentRequirements,
    categorizeDocuments: categorizeIntermediateDocuments,
  },
  Emirates: {
    isCorp: false,
    applyingTier: 4,
    getDocumentsRequirements: getUAEDocumentRequirements,
    categorizeDocuments: categorizeUAEDocuments,
    documentsOverride: uaeDocumentsOverride,
    preUploadFile: uaePreUploadFile,
    operateAfterUpload: uaeOperateAfterUpload,
  },
  ZimCorpRegistration: {
    isCorp: true,
    applyingTier: 4,
    getDocumentsRequirements: getBusinessDocumentRequirements,
    categorizeDocuments: categorizeBusinessDocuments,
  },
  ZimCorpConditional: {
    isCorp: true,
    applyingTier: 4,
    getDocumentsRequirements: getConditionalBusinessDocumentRequirements,
    categorizeDocuments: categorizeBusinessDocuments,
  },
  ZimCorpUbo: {
    isCorp: true,
    applyingTier: 3,
    getDocumentsRequirements: getIntermediateDocumentRequirements,
    categorizeDocuments: categorizeBusinessDocuments,
    documentsOverride: uboDocumentsOverride,
  },
}

const IN_JAPAN: DocumentFlow = {
  ...FLOWS.Intermediate,
  getDocumentsRequirements: getJPIntermediateDocumentRequirements,
  updateCategoriesPostSelection: updateJPCategoriesPostSelection,
}

export const getDocumentFlow = (country: string, flow: VerificationFlow) =>
  flow === 'Intermediate' && country === 'JP' ? IN_JAPAN : FLOWS[flow]

interface ProcessRequest {
  country: string
  verificationFlow: VerificationFlow
  options?: ProcessorOptions
}

/** How documents are processed: the steps of the flow come before those of the host. */
export const computeProcess = ({ country, verificationFlow, options }: ProcessRequest) => {
  const { isCorp, applyingTier, documentsOverride, preUploadFile } = getDocumentFlow(
    country,
    verificationFlow,
  )
  const ofFlow = { ...(documentsOverride && { documentsOverride }), ...(preUploadFile && { preUploadFile }) }
  return { isCorp, country, applyingTier, options: { ...options, ...ofFlow } }
}
