import { getDocumentStatus } from '../../documents/documentStatus'
import type { UploadStates } from '../records/categories'
import { DocumentFlag } from '../records/codes'
import type { UserDocument } from '../records/documents'
import type { ProcessorContext } from '../records/processor'
import { maxDocsInReviewForDoc } from '../requirements/maxDocsInReviewForDoc'

const hasDocInReviewWithAutoFlagAndNoErrors = ({ status, flags, errorReasons }: UserDocument) =>
  status === 'REVIEW' && flags === DocumentFlag.Automatic && errorReasons.length === 0

const isLeftToPeople = ({ flags }: UserDocument) =>
  flags === DocumentFlag.Manual || flags === DocumentFlag.DoubleCheck

/** Nothing more happens to the document while the user waits. */
const isFinal = (document: UserDocument, { reviewAttempts }: UploadStates, context: ProcessorContext) =>
  (reviewAttempts[document.typeKey] ?? 0) >= maxDocsInReviewForDoc(context, document.typeKey) ||
  isLeftToPeople(document) ||
  getDocumentStatus(document.status) !== 'VERIFYING' ||
  hasDocInReviewWithAutoFlagAndNoErrors(document)

/** Sorts one more document in: where it is told to belong, or else by how far its review is. */
export const updateDocumentsUploadedStates = (
  document: UserDocument,
  states: UploadStates,
  context: ProcessorContext,
  bucket: 'final' | 'pending' = isFinal(document, states, context) ? 'final' : 'pending',
): UploadStates => ({
  ...states,
  [bucket]: {
    ...states[bucket],
    [document.typeKey]: [...(states[bucket][document.typeKey] ?? []), document],
  },
})
