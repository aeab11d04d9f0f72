import type { DocumentsRecord } from '@veltra/api/operations/documents'

/** Whether the exchange wants to see both sides. */
export const isDocumentBackRequired = (
  { documents_required }: DocumentsRecord,
  documentType: number,
  documentSubType: number,
) => {
  const requirement = documents_required?.[3]?.find(({ key }) => key === documentType)
  return requirement?.sub_types?.find(({ key }) => key === documentSubType)?.requires_back ?? false
}
