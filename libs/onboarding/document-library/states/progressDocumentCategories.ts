import { sortBy } from 'es-toolkit/array'
import {
  hasErrors,
  isCategoryDoubleSided,
  takesSubType,
  type Category,
  type UploadStates,
} from '../records/categories'
import { areSameSubTypes, RESERVED_DOCUMENT_PREFIX } from '../records/codes'
import type { UserDocument } from '../records/documents'
import type { ProcessorContext } from '../records/processor'
import { maxDocsInReviewForDoc } from '../requirements/maxDocsInReviewForDoc'

/** The last is the first to be shown. */
const DOCUMENT_STATUS_ORDER = ['FAILED', 'INVALID', 'DUPLICATE', 'UNPROCESSED', 'CHECK', 'REVIEW', 'VERIFIED']

const orderDocumentsUploaded = (documents: readonly UserDocument[]) =>
  sortBy(documents, [({ status }) => DOCUMENT_STATUS_ORDER.indexOf(status)]).reverse()

const isOfUser = ({ id }: UserDocument) => !id.startsWith(RESERVED_DOCUMENT_PREFIX)

/** What stands for a category from now on. It keeps its documents when there are no better ones, and no back of another. */
const getCategoryDocumentFrontAndBack = (ordered: readonly UserDocument[], category: Category) => {
  const { key, categoryDocument, categoryDocumentBack } = category
  const front = ordered.find(
    document =>
      !document.backOf &&
      !document.hasBeenUsed &&
      isOfUser(document) &&
      document.typeKey === key &&
      takesSubType(category, document.subTypeKey),
  )
  if (!front) return { front: categoryDocument, back: categoryDocumentBack }
  const backs = [...ordered.filter(isOfUser), ...(categoryDocumentBack ? [categoryDocumentBack] : [])]
  return {
    front: { ...front, hasBeenUsed: true as const },
    back: backs.find(({ backOf }) => backOf === front.id),
  }
}

/** Brings the categories up to what has been uploaded. */
export const progressDocumentCategories = (
  categories: readonly Category[],
  states: UploadStates,
  context: ProcessorContext,
): readonly Category[] =>
  categories.map(category => {
    const { key } = category
    const { [key]: final = [] } = states.final
    const { [key]: pending = [] } = states.pending
    const { [key]: attempts } = states.reviewAttempts
    const items = category.items.map(item => ({
      ...item,
      complete: final.some(({ subTypeKey }) => areSameSubTypes(item.key, subTypeKey)),
    }))
    const ordered = orderDocumentsUploaded([...final, ...pending])
    const { front, back } = getCategoryDocumentFrontAndBack(ordered, category)
    return {
      ...category,
      hasReachedMaxDocInReview: (attempts ?? 0) >= maxDocsInReviewForDoc(context, key),
      numRetries: attempts,
      items,
      categoryDocument: front,
      categoryDocumentBack: back,
      selectedSubType: front?.subTypeKey,
      complete: !!front && items.some(({ complete }) => complete),
    }
  })

/** The exchange has all that it needs of a category for now. */
export const allCategoryDocUploaded = (
  category: Category,
  { final, reviewAttempts }: UploadStates,
  context: ProcessorContext,
) => {
  const { selectedSubType, categoryDocument: front, categoryDocumentBack: back } = category
  if (selectedSubType === undefined) return false
  if (front && reviewAttempts[front.typeKey] === maxDocsInReviewForDoc(context, category.key)) return true
  const isFinal = (document?: UserDocument) =>
    !!document && (final[document.typeKey] ?? []).some(({ id }) => id === document.id)
  return isFinal(front) && (!isCategoryDoubleSided(category) || isFinal(back))
}

export const categoryHasError = ({ categoryDocument, categoryDocumentBack }: Category) =>
  [categoryDocument, categoryDocumentBack].some(document => document && hasErrors(document))
