import { getDocumentFlow } from '../flows/getDocumentFlow'
import type { RequiredDocuments, UploadStates } from '../records/categories'
import type { ProcessorContext } from '../records/processor'
import {
  allCategoryDocUploaded,
  categoryHasError,
  progressDocumentCategories,
} from './progressDocumentCategories'

/** How far the user is with all that is required. */
export const recomputeProcessorDocumentsRequired = (
  context: ProcessorContext,
  states: UploadStates,
): RequiredDocuments => {
  const { country, verificationFlow, documentsRequired } = context
  const { updateCategoriesPostSelection } = getDocumentFlow(country, verificationFlow)
  const all = progressDocumentCategories(documentsRequired.categories, states, context)
  // What one document has made needless keeps nobody waiting.
  const categories = updateCategoriesPostSelection?.(all) ?? all
  return {
    categories,
    complete: categories.every(({ complete }) => complete),
    uploadAllowed: categories.length > 0,
    allDocsUploaded: categories.every(
      category =>
        allCategoryDocUploaded(category, states, context) &&
        (category.hasReachedMaxDocInReview || !categoryHasError(category)),
    ),
  }
}
