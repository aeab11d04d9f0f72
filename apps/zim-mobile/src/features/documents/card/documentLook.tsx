import { Icon } from '@veltra/common-components/legacy'
import { LoadingSpinner } from '@veltra/design/loading'
import type { DocumentStatus } from '@veltra/onboarding/documents/documentStatus'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'

const TEXTS = 'ONBOARDING.VERIFYING_DOCUMENTS'

export const DOCUMENT_ICONS = {
  [DocumentType.Identity]: 'CircleProfile',
  [DocumentType.Residence]: 'File',
  [DocumentType.IDVerification]: 'CircleProfile',
} as const

/** The keys of what a document is called: by its form, or by what it proves where the form is new. */
export const getTitle = (type: DocumentType, subType: number) => {
  if (type === DocumentType.Identity) return [`${TEXTS}.ID_SUBTYPES.${subType}`, `${TEXTS}.ID_TITLE`]
  if (type === DocumentType.Residence)
    return [`${TEXTS}.PROOF_OF_RESIDENCE_SUBTYPES.${subType}`, `${TEXTS}.PROOF_OF_RESIDENCE_TITLE`]
  return [`${TEXTS}.SELFIE_TITLE`]
}

/** How the review stands, at a glance. */
export const StatusIcon = ({ status }: { status: DocumentStatus }) => {
  if (status === 'VERIFYING') return <LoadingSpinner />
  return status === 'FAILED' ? (
    <Icon name="CircleClose" color="inputErrorIcon" size={30} />
  ) : (
    <Icon name="CheckFull" color="inputSuccessIcon" size={30} />
  )
}
