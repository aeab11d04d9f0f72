import { useSelector } from 'react-redux'
import { hasBeenRefused } from '@veltra/onboarding/documents/documentStatus'
import type { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { DocumentCard } from '../card/DocumentCard'
import { newestDocumentsSelector } from '../review/newestDocumentsSelector'

/** Why a document is asked for again, which may happen while the user is still handing in the others. */
export const Refusal = ({ documentType }: { documentType: DocumentType }) => {
  const newest = useSelector(newestDocumentsSelector)?.find(({ type_key }) => type_key === documentType)
  if (!newest || !hasBeenRefused(newest)) return null
  return (
    <DocumentCard
      documentTypeKey={documentType}
      documentTypeSubKey={newest.sub_type_key}
      status="FAILED"
      errors={newest.error_reasons ?? []}
    />
  )
}
