import { createSelector } from 'reselect'
import { getGroupedDocuments } from '@veltra/onboarding/documents/review'
import { verificationDocumentsSelector } from '@veltra/onboarding/state/documentSelectors'

/** The newest document of each kind, in the order in which they are asked for. Nothing until they are loaded. */
export const newestDocumentsSelector = createSelector([verificationDocumentsSelector], documents =>
  documents
    ? getGroupedDocuments(documents.documents_uploaded).sort((one, other) => one.type_key - other.type_key)
    : undefined,
)
