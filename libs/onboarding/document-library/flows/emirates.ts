import { isEqual } from 'es-toolkit/predicate'
import type { UploadStates } from '../records/categories'
import { DocSubTypeKey, DocTypeKey, DocumentFlag } from '../records/codes'
import type { DocumentTag, RequirementTable, UserDocument, UserDocuments } from '../records/documents'
import type { ProcessorContext, ProcessorOptions } from '../records/processor'
import { createRequirement } from '../requirements/documentRequirements'
import { updateDocumentsUploadedStates } from '../states/updateDocumentsUploadedStates'

/** Marks what was handed in for the Emirates: they take no identity card from elsewhere. */
const EMIRATES_TAG: DocumentTag = { EmiratesRequirement: 'id-1' }
const UAE_ALLOWED_DOCUMENT_TAGS: readonly DocumentTag[] = [EMIRATES_TAG]

const hasAllowedDocumentTags = ({ tags = [] }: UserDocument) =>
  tags.some(tag => UAE_ALLOWED_DOCUMENT_TAGS.some(allowed => isEqual(tag, allowed)))
const isPassport = ({ typeKey, subTypeKey }: UserDocument) =>
  typeKey === DocTypeKey.Identity && subTypeKey === DocSubTypeKey.Passport
const isIDCard = ({ typeKey, subTypeKey }: UserDocument) =>
  typeKey === DocTypeKey.Identity && subTypeKey === DocSubTypeKey.IDCard

/** Only who lives there has an identity card of the Emirates. */
const computeUAERequirements = (country: string): RequirementTable => ({
  4: [
    createRequirement('Identity', {
      Passport: 'front',
      ...(country === 'AE' && { IDCard: 'both sides' }),
    }),
  ],
})

export const getUAEDocumentRequirements = (_documents: UserDocuments, { country }: ProcessorContext) =>
  computeUAERequirements(country)

export const categorizeUAEDocuments = (
  document: UserDocument,
  _requirement: unknown,
  states: UploadStates,
  context: ProcessorContext,
) =>
  isPassport(document) || (isIDCard(document) && hasAllowedDocumentTags(document))
    ? updateDocumentsUploadedStates(document, states, context)
    : states

export const uaeDocumentsOverride = (documents: UserDocuments, country: string): UserDocuments => ({
  ...documents,
  documentsRequired: computeUAERequirements(country),
  documentsUploaded: documents.documentsUploaded.filter(it => isPassport(it) || hasAllowedDocumentTags(it)),
})

export const uaePreUploadFile: ProcessorOptions['preUploadFile'] = (files, _typeKey, subTypeKey, tags) => ({
  files,
  tags: subTypeKey === DocSubTypeKey.IDCard ? [...tags, EMIRATES_TAG] : tags,
})

type Maybe<Value> = Value | undefined

/** A new identity card has come, with its back. */
const isLastFrontAndBackIDCardFromPoll = (
  initialDocuments: Maybe<readonly UserDocument[]>,
  secondToLast: Maybe<UserDocument>,
  last: Maybe<UserDocument>,
) =>
  [secondToLast, last].every((document, index) => {
    const initial = initialDocuments?.at(index - 2)
    return document && initial && isIDCard(document) && document.id !== initial.id
  })

/** The exchange takes its time to mark an identity card. Until then it would count for nothing. */
export const uaeOperateAfterUpload = (
  { documentsUploaded }: UserDocuments,
  isFromUpload: boolean,
  initialDocuments?: readonly UserDocument[],
): readonly UserDocument[] => {
  const newest = documentsUploaded.slice(-2)
  const isNew = isFromUpload || isLastFrontAndBackIDCardFromPoll(initialDocuments, newest[0], newest[1])
  if (!isNew || newest.length < 2 || newest.some(({ tags = [] }) => tags.length > 0)) return documentsUploaded
  const marked = newest.map(document => ({
    ...document,
    flags: DocumentFlag.Automatic,
    tags: [EMIRATES_TAG],
  }))
  return [...documentsUploaded.slice(0, -2), ...marked]
}
