import { omit } from 'es-toolkit/object'
import { getDocumentStatus } from '../../documents/documentStatus'
import { getDocumentFlow } from '../flows/getDocumentFlow'
import { takesSubType } from '../records/categories'
import type { ProcessorContext } from '../records/processor'
import { generateRequiredDocuments, type Translate } from '../requirements/generateRequiredDocuments'
import { getDocumentsUploadedStates } from '../states/getDocumentsUploadedStates'
import { recomputeProcessorDocumentsRequired } from '../states/recomputeProcessorDocumentsRequired'
import type { EventOf, ProcessorEvent } from './events'

type Context = ProcessorContext
type Change = Partial<ProcessorContext>

/** Takes in what the flow requires, and what there is before any upload. */
export const makeSetDocuments =
  (translate: Translate) =>
  (context: Context, event: ProcessorEvent): Change => {
    if (event.type !== 'done.invoke.getInitialDocuments') return {}
    const { documentsUploaded, documentsOptional, documentsConditional, fileUploadRestrictions } = event.data
    const { getDocumentsRequirements } = getDocumentFlow(context.country, context.verificationFlow)
    const documentRequirements = getDocumentsRequirements(event.data, context)
    return {
      documentRequirements,
      documentsRequired: generateRequiredDocuments(translate, context.applyingTier, documentRequirements),
      documentsUploaded,
      documentsOptional,
      documentsConditional,
      fileUploadRestrictions,
      initialUploadedDocuments: documentsUploaded,
    }
  }

type Read = EventOf<'done.invoke.getInitialDocuments' | 'done.invoke.pollDocuments'>

/** Brings the categories up to what the exchange has now. */
export const computeNextDocumentRequired = (ctx: Context, { data: docs }: Read): Change => ({
  documentsUploaded: docs.documentsUploaded,
  documentsRequired: recomputeProcessorDocumentsRequired(ctx, getDocumentsUploadedStates({ docs, ctx })),
})

/** What comes after this is new. */
export const setInitialDocumentsUploaded = ({ documentsUploaded }: Context): Change => ({
  initialUploadedDocuments: documentsUploaded,
})

export const beginUpload = (_: Context, event: EventOf<'UPLOAD' | 'UPLOAD_VENDOR'>): Change => ({
  uploadingDocTypeKey: event.docTypeKey,
  uploadingDocSubTypeKey: event.type === 'UPLOAD' ? event.docSubTypeKey : undefined,
  vendor: event.type === 'UPLOAD_VENDOR' ? event.vendor : undefined,
  pollingAttempts: 0,
})

export const updateSelectedSubType = (
  { documentsRequired }: Context,
  { categoryType, categorySubType }: EventOf<'SELECT_SUBTYPE'>,
): Change => ({
  documentsRequired: {
    ...documentsRequired,
    categories: documentsRequired.categories.map(category =>
      category.type === categoryType && takesSubType(category, categorySubType)
        ? { ...category, selectedSubType: categorySubType }
        : category,
    ),
  },
})

export const setDataDeps = (
  { dataDeps }: Context,
  event: EventOf<'CONDITIONAL_REFRESH' | 'UBO_REFRESH'>,
): Change => ({ dataDeps: { ...dataDeps, ...omit(event, ['type']) } })

export const setUploadProgress = (
  { progressStates }: Context,
  { docTypeKey, docSubTypeKey, progressEvent }: EventOf<'SET_UPLOAD_PROGRESS'>,
): Change => {
  // More than nothing is on its way from the start.
  const progress = Math.max(1, Math.round((100 * progressEvent.loaded) / progressEvent.total))
  const ofType = { ...progressStates[docTypeKey], [docSubTypeKey]: progress }
  return { progressStates: { ...progressStates, [docTypeKey]: ofType } }
}

/** There is one upload at a time, so nothing is on its way then. */
export const removeUploadProgress = (): Change => ({ progressStates: {} })

/** Whatever has failed before, the user is over it. */
export const setRetries = (_: Context, { data }: EventOf<'UPLOAD_SUCCESS'>): Change => ({
  retries: data.documentsUploaded.filter(({ status }) => getDocumentStatus(status) === 'FAILED'),
  apiError: undefined,
})

export const incrementPollAttempts = ({ pollingAttempts }: Context): Change => ({
  pollingAttempts: pollingAttempts + 1,
})

export const setApiError = (_: Context, { data }: { data: unknown }): Change => ({ apiError: data })

/** As if nothing had failed. */
export const startOver = (): Change => ({ apiError: undefined, pollingAttempts: 0 })
