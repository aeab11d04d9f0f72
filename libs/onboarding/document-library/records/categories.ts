import { getDocumentStatus, isPendingOrValidStatus } from '../../documents/documentStatus'
import { areSameSubTypes, DocumentFlag } from './codes'
import type { Requirement, UserDocument } from './documents'

/** One kind of document that the user has to hand in, and what is there of it. */
export interface Category {
  key: number
  /** The code of its type. */
  type: string
  name: string
  disabled: boolean
  complete: boolean
  hasReachedMaxDocInReview: boolean
  /** How many of its documents are in review. */
  numRetries?: number
  selectedSubType?: number
  /** By the keys of the forms that the document may have. */
  subTypesRequireBack: Readonly<Record<number, boolean>>
  items: readonly CategoryItem[]
  categoryDocument?: UserDocument
  categoryDocumentBack?: UserDocument
}

/** One form that the document may have. */
type CategoryItem = Requirement['subTypes'][number] & {
  name: string
  type?: string
  complete: boolean
}

/** Tells apart categories of one type, such as the papers of a company. */
export const takesSubType = ({ items }: Pick<Category, 'items'>, subTypeKey: number) =>
  items.some(({ key }) => areSameSubTypes(key, subTypeKey))

export interface RequiredDocuments {
  categories: readonly Category[]
  complete: boolean
  uploadAllowed: boolean
  allDocsUploaded: boolean
}

export const NO_REQUIRED_DOCUMENTS: RequiredDocuments = {
  categories: [],
  complete: false,
  uploadAllowed: true,
  allDocsUploaded: false,
}

type DocumentsByType = Readonly<Record<number, readonly UserDocument[]>>

/** The uploaded documents by the keys of their types. The exchange still changes those that are pending by itself. */
export interface UploadStates {
  final: DocumentsByType
  pending: DocumentsByType
  reviewAttempts: Readonly<Record<number, number>>
}

export const hasErrors = ({ status, errorReasons }: UserDocument) =>
  getDocumentStatus(status) === 'FAILED' || errorReasons.length > 0

/** Nobody has to hand the document in again. What the automatic check finds fault with, the user may replace at once. */
export const isCategoryDocumentSubmitted = ({
  categoryDocument: document,
  hasReachedMaxDocInReview,
}: Pick<Category, 'categoryDocument' | 'hasReachedMaxDocInReview'>) => {
  if (!document || !isPendingOrValidStatus(document.status)) return false
  const isReplaceable = document.flags === DocumentFlag.Automatic && hasErrors(document)
  return hasReachedMaxDocInReview || !isReplaceable
}

export const isCategoryDoubleSided = ({ selectedSubType, subTypesRequireBack }: Category) =>
  selectedSubType !== undefined && subTypesRequireBack[selectedSubType] === true

export const isCategorySubmitted = (category: Category) => {
  const { categoryDocumentBack, hasReachedMaxDocInReview } = category
  return (
    isCategoryDocumentSubmitted(category) &&
    (!isCategoryDoubleSided(category) ||
      isCategoryDocumentSubmitted({ categoryDocument: categoryDocumentBack, hasReachedMaxDocInReview }))
  )
}
