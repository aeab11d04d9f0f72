import { omit } from 'es-toolkit/object'
import { getDocumentFlow } from '../flows/getDocumentFlow'
import type { UploadStates } from '../records/categories'
import { areSameSubTypes } from '../records/codes'
import type { RequirementTable, UserDocument, UserDocuments } from '../records/documents'
import type { ProcessorContext } from '../records/processor'

const getDocumentCategory = ({ typeKey, subTypeKey }: UserDocument, table: RequirementTable, tier: number) =>
  table[tier]?.find(
    ({ key, subTypes }) => key === typeKey && subTypes.some(it => areSameSubTypes(it.key, subTypeKey)),
  )

const updateDocumentsUploadedReviewAttempts = (
  { typeKey, status, backOf }: UserDocument,
  reviewAttempts: UploadStates['reviewAttempts'],
) =>
  status === 'REVIEW' && !backOf
    ? { ...reviewAttempts, [typeKey]: (reviewAttempts[typeKey] ?? 0) + 1 }
    : reviewAttempts

interface Read {
  docs: UserDocuments
  ctx: ProcessorContext
  /** The exchange has told this in its answer to an upload. */
  isFromUpload?: boolean
}

/** Sorts what is uploaded by type, and by whether the exchange is done with it. What nobody has asked for is left out. */
export const getDocumentsUploadedStates = ({ docs, ctx, isFromUpload = false }: Read): UploadStates => {
  const flow = getDocumentFlow(ctx.country, ctx.verificationFlow)
  const uploaded =
    flow.operateAfterUpload?.(docs, isFromUpload, ctx.initialUploadedDocuments) ?? docs.documentsUploaded
  const requirements = flow.getDocumentsRequirements(docs, ctx)

  return uploaded.reduce<UploadStates>(
    (states, used) => {
      const document = omit(used, ['hasBeenUsed'])
      const requirement = getDocumentCategory(document, requirements, flow.applyingTier)
      if (!requirement) return states
      const reviewAttempts = updateDocumentsUploadedReviewAttempts(document, states.reviewAttempts)
      return flow.categorizeDocuments(document, requirement, { ...states, reviewAttempts }, ctx)
    },
    { final: {}, pending: {}, reviewAttempts: {} },
  )
}
