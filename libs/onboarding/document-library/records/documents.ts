import { mapValues } from 'es-toolkit/object'
import type { DocumentRequirement, DocumentsRecord, UploadedDocument } from '@veltra/api/operations/documents'
import { pickCamelCased } from '../toCamelCase'

/** A document that the user has handed in. */
export const fromVIADocument = (document: UploadedDocument) => ({
  ...pickCamelCased(document, [
    'file_size',
    'id',
    'name',
    'status',
    'sub_type_code',
    'sub_type_key',
    'sub_type_text',
    'type_code',
    'type_key',
    'type_text',
    'flags',
    'tags',
    'upload_timestamp',
  ]),
  /** The id of the front, when this is a back. */
  backOf: document.backof,
  errorReasons: document.error_reasons ?? [],
})

export type DocumentTag = Readonly<Record<string, unknown>>

export type UserDocument = ReturnType<typeof fromVIADocument> & {
  /** It stands for its category. */
  hasBeenUsed?: true
}

const fromVIARequirement = ({ sub_types = [], ...requirement }: DocumentRequirement) => ({
  ...requirement,
  subTypes: sub_types.map(({ requires_back, ...subType }) => ({ ...subType, requiresBack: requires_back })),
})

export type Requirement = ReturnType<typeof fromVIARequirement>

/** By tier. */
export type RequirementTable = Readonly<Record<number, readonly Requirement[]>>

const fromVIADocumentCategoriesByTier = (
  table: DocumentsRecord['documents_required'] = {},
): RequirementTable => mapValues(table, requirements => requirements.map(fromVIARequirement))

type Restrictions = NonNullable<DocumentsRecord['file_upload_restrictions']>

const fromVIAFileUploadRestrictions = (restrictions: Restrictions) =>
  pickCamelCased(restrictions, ['width_min', 'height_min', 'width_max', 'height_max'])

/** What the user has handed in, and what the exchange asks for. */
export interface UserDocuments {
  documentsUploaded: readonly UserDocument[]
  documentsRequired: RequirementTable
  documentsOptional: RequirementTable
  documentsConditional?: RequirementTable
  fileUploadRestrictions?: ReturnType<typeof fromVIAFileUploadRestrictions>
}

export const fromVIADocuments = (documents: DocumentsRecord): UserDocuments => {
  const { documents_conditional: conditional, file_upload_restrictions: restrictions } = documents
  return {
    documentsUploaded: documents.documents_uploaded.map(fromVIADocument),
    documentsRequired: fromVIADocumentCategoriesByTier(documents.documents_required),
    documentsOptional: fromVIADocumentCategoriesByTier(documents.documents_optional),
    ...(conditional && { documentsConditional: fromVIADocumentCategoriesByTier(conditional) }),
    fileUploadRestrictions: restrictions && fromVIAFileUploadRestrictions(restrictions),
  }
}
