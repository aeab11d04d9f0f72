import { DocTypeKey } from '../records/codes'
import type { ProcessorContext } from '../records/processor'

const DEFAULT_MAX_DOCS_IN_REVIEW = 3
/** Bills and letters are refused more often. */
const DEFAULT_MAX_RESIDENCE_DOCS_IN_REVIEW = 5

/** How many documents of a type may wait for their review at once. */
export const maxDocsInReviewForDoc = (
  { options: { maxDocsInReview }, captureException }: Pick<ProcessorContext, 'options' | 'captureException'>,
  typeKey: number,
) => {
  if (maxDocsInReview !== undefined) {
    if (maxDocsInReview >= 1) return maxDocsInReview
    const message = "Invalid configuration for document processor - 'maxDocsInReview' cannot be less than 1"
    console.error(message)
    captureException(new Error(message))
  }
  return typeKey === DocTypeKey.Residence ? DEFAULT_MAX_RESIDENCE_DOCS_IN_REVIEW : DEFAULT_MAX_DOCS_IN_REVIEW
}
