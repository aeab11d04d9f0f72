import { assign, fromCallback, setup } from 'xstate'
import { NO_REQUIRED_DOCUMENTS } from '../records/categories'
import type { DataDeps, ProcessorContext, ProcessorOptions, VerificationFlow } from '../records/processor'
import { documentRequirements } from '../requirements/documentRequirements'
import { setDocumentErrorOnTimeout, shouldStopPolling } from '../states/polling'
import * as changes from './changes'
import type { ProcessorEvent } from './events'
import { getDocuments, uploadDocument, uploadVendorDocument } from './uploadServices'

const DEFAULT_POLL_INTERVAL = 3000
const DEFAULT_POLL_TIMEOUT = 60_000
const MOST_INITIAL_ATTEMPTS = 3

interface Task {
  context: ProcessorContext
  event: ProcessorEvent
}

const getPollInterval = ({ options }: ProcessorContext) => options.pollInterval || DEFAULT_POLL_INTERVAL

const toTask = (task: Task): Task => task

/** Tells the machine what the exchange has by now. */
const readAs = (id: 'getInitialDocuments' | 'pollDocuments') =>
  fromCallback<ProcessorEvent, Task>(({ input, sendBack }) => {
    getDocuments(input.context).then(
      data => sendBack({ type: `done.invoke.${id}`, data }),
      (data: unknown) => sendBack({ type: `error.invoke.${id}`, data }),
    )
  })

/** Makes an action of what an event changes. */
export const change = <Event>(
  reduce: (context: ProcessorContext, event: Event) => Partial<ProcessorContext>,
) =>
  assign<ProcessorContext, ProcessorEvent, undefined, ProcessorEvent, never>(({ context, event }) =>
    reduce(context, event as Event),
  )

const processor = setup({
  types: { context: {} as ProcessorContext, events: {} as ProcessorEvent },
  actors: {
    getInitialDocuments: readAs('getInitialDocuments'),
    pollDocuments: readAs('pollDocuments'),
    uploadDocument: fromCallback<ProcessorEvent, Task>(({ input, sendBack }) =>
      uploadDocument(input.context, input.event)(sendBack),
    ),
    uploadVendorDocument: fromCallback<ProcessorEvent, Task>(({ input, sendBack }) =>
      uploadVendorDocument(input.context, input.event)(sendBack),
    ),
  },
  actions: {
    // The host translates the names.
    setDocuments: change(changes.makeSetDocuments((_key, text) => text)),
    computeNextDocumentRequired: change(changes.computeNextDocumentRequired),
    setInitialDocumentsUploaded: change(changes.setInitialDocumentsUploaded),
    setDocumentErrorOnTimeout: change(setDocumentErrorOnTimeout),
    beginUpload: change(changes.beginUpload),
    updateSelectedSubType: change(changes.updateSelectedSubType),
    setDataDeps: change(changes.setDataDeps),
    setUploadProgress: change(changes.setUploadProgress),
    removeUploadProgress: change(changes.removeUploadProgress),
    setRetries: change(changes.setRetries),
    incrementPollAttempts: change(changes.incrementPollAttempts),
    setApiError: change(changes.setApiError),
    startOver: change(changes.startOver),
  },
  guards: {
    hasNoAttempts: ({ context }) => context.pollingAttempts === 0,
    hasFiles: ({ event }) => event.type === 'UPLOAD' && event.files.length > 0,
    hasReachedInitialGetDocumentsMaxAttempts: ({ context }) =>
      context.pollingAttempts >= MOST_INITIAL_ATTEMPTS,
    hasReachedPollAttemptsTimeout: ({ context }) =>
      context.pollingAttempts * getPollInterval(context) >=
      (context.options.pollTimeout || DEFAULT_POLL_TIMEOUT),
    shouldStopPolling: ({ context, event }) => shouldStopPolling(context, event),
  },
  delays: { INTERVAL: ({ context }) => getPollInterval(context) },
})

/**
 * Owns the documents of one verification: reads what it requires, uploads one document at a time, and follows its review.
 */
export const createDocumentProcessorMachine = (
  applyingTier: number,
  country: string,
  verificationFlow: VerificationFlow,
  captureException: ProcessorContext['captureException'],
  dataDeps: DataDeps | undefined,
  options: ProcessorOptions,
) =>
  processor.createMachine({
    id: 'documentProcessorMachine',
    initial: 'init',
    context: {
      applyingTier,
      country,
      verificationFlow,
      captureException,
      dataDeps,
      options,
      documentRequirements,
      documentsOptional: documentRequirements,
      documentsConditional: documentRequirements,
      documentsUploaded: [],
      documentsRequired: NO_REQUIRED_DOCUMENTS,
      progressStates: {},
      retries: [],
      pollingAttempts: 0,
    },
    states: {
      init: {
        after: {
          0: { guard: 'hasNoAttempts', target: 'getInitialDocuments' },
          INTERVAL: 'getInitialDocuments',
        },
      },
      getInitialDocuments: {
        invoke: { src: 'getInitialDocuments', input: toTask },
        on: {
          'done.invoke.getInitialDocuments': {
            target: 'idle',
            actions: ['setDocuments', 'computeNextDocumentRequired'],
          },
          'error.invoke.getInitialDocuments': [
            {
              guard: 'hasReachedInitialGetDocumentsMaxAttempts',
              target: 'manualRetry',
              actions: 'setApiError',
            },
            { target: 'init', actions: 'incrementPollAttempts' },
          ],
        },
      },
      manualRetry: { on: { RETRY: { target: 'init', actions: 'startOver' } } },
      idle: {
        on: {
          SELECT_SUBTYPE: { actions: 'updateSelectedSubType' },
          UPLOAD: { guard: 'hasFiles', target: 'upload', actions: 'beginUpload' },
          UPLOAD_VENDOR: { target: 'uploadVendor', actions: 'beginUpload' },
          CONDITIONAL_REFRESH: { target: 'init', actions: 'setDataDeps' },
          UBO_REFRESH: { target: 'init', actions: 'setDataDeps' },
        },
      },
      upload: {
        invoke: { src: 'uploadDocument', input: toTask, onError: 'idle' },
        on: {
          UPLOAD_SUCCESS: { target: 'pollDocumentStatus', actions: ['setRetries', 'removeUploadProgress'] },
          UPLOAD_FAILURE: { target: 'idle', actions: ['setApiError', 'removeUploadProgress'] },
          SET_UPLOAD_PROGRESS: { actions: 'setUploadProgress' },
          REMOVE_UPLOAD_PROGRESS: { actions: 'removeUploadProgress' },
        },
      },
      uploadVendor: {
        invoke: { src: 'uploadVendorDocument', input: toTask, onError: 'idle' },
        on: {
          UPLOAD_SUCCESS: { target: 'polling', actions: 'setRetries' },
          UPLOAD_FAILURE: { target: 'idle', actions: 'setApiError' },
        },
      },
      pollDocumentStatus: { after: { INTERVAL: 'polling' } },
      polling: {
        invoke: { src: 'pollDocuments', input: toTask },
        on: {
          'done.invoke.pollDocuments': [
            {
              guard: 'shouldStopPolling',
              target: 'idle',
              actions: ['computeNextDocumentRequired', 'setInitialDocumentsUploaded'],
            },
            {
              guard: 'hasReachedPollAttemptsTimeout',
              target: 'idle',
              actions: [
                'computeNextDocumentRequired',
                'setDocumentErrorOnTimeout',
                'setInitialDocumentsUploaded',
              ],
            },
            {
              target: 'pollDocumentStatus',
              actions: ['computeNextDocumentRequired', 'incrementPollAttempts'],
            },
          ],
          'error.invoke.pollDocuments': [
            {
              guard: 'hasReachedPollAttemptsTimeout',
              target: 'manualRetry',
              actions: ['setApiError', 'incrementPollAttempts'],
            },
            { target: 'pollDocumentStatus', actions: 'incrementPollAttempts' },
          ],
        },
      },
    },
  })
