import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { config } from '../configuration'
import type { NextScreen } from '../routes'
import { DocumentType, type DocumentCode } from './documentTypes'
import { getMissingDocuments } from './getMissingDocuments'

/** Stands for whatever the vendor recognizes. */
const ANY_SUB_TYPE = 89

const uploadOf = (code: DocumentCode): NextScreen => ({
  screen: 'OnboardingUploadDocument',
  params: { documentType: DocumentType[code], documentSubType: ANY_SUB_TYPE },
})

const SCREENS = {
  Identity: { screen: 'OnboardingSelectIdType', params: undefined },
  Residence: { screen: 'OnboardingSelectProofOfResidenceType', params: undefined },
  IDVerification: { screen: 'OnboardingFacePhoto', params: undefined },
} as const satisfies Record<DocumentCode, NextScreen>

/** Where the next missing document is handed in; null when none is missing. */
export const getNextVerificationDocumentScreen = (
  documents: DocumentsRecord,
  shouldUseSmartDocumentCapture: boolean,
  /** The exchange insists on it. */
  hasBlockingVerificationFlow = false,
  /** Has just been handed in. */
  current?: DocumentCode,
): NextScreen | null => {
  const [next] = getMissingDocuments(documents, current)
  if (!next) return null
  const needsNoFace = !config.facePhotoVerificationEnabled && !hasBlockingVerificationFlow
  const isUploadedAtOnce = shouldUseSmartDocumentCapture || (next === 'IDVerification' && needsNoFace)
  return isUploadedAtOnce ? uploadOf(next) : SCREENS[next]
}
