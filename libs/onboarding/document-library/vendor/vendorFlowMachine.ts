import { assign, setup } from 'xstate'

interface Tracking {
  vendor: string
  documentCategoryType: string
}

export type VendorFlowEvent =
  | { type: 'SET_TRACKING_PARAMS'; tracking: Tracking }
  /** The vendor's own views have loaded. */
  | { type: 'DATA_LOAD' }
  /** The vendor has collected a document, which the exchange has to get now. */
  | { type: 'COMPLETE_VENDOR_FLOW' }
  | { type: 'COMPLETE_UPLOADING' }
  | { type: 'COMPLETE_PROCESSING' }
  | { type: 'CANCEL_FLOW' }
  /** The vendor has failed, or the exchange refuses what it has collected. */
  | { type: 'CALLBACK_ERROR'; error: unknown }
  | { type: 'COMPLETE_DOCUMENT_ROLE_FLOW' }
  /** A request about the documents has failed. */
  | { type: 'ERROR'; error: unknown }

interface VendorFlowContext {
  tracking?: Tracking
  error?: unknown
}

/** What the user sees of it. */
type Tag = 'busy' | 'processing' | 'busyFailed' | 'vendorFailed' | 'failed' | 'complete' | 'fallback'

const SLOW_LOAD_IN_MS = 10_000

/** Where a user is who proves all that a verification asks for with a vendor's help. */
export const vendorFlowMachine = setup({
  types: { context: {} as VendorFlowContext, events: {} as VendorFlowEvent, tags: {} as Tag },
  actions: {
    trackSlowLoad: () => undefined,
    setTracking: assign(({ event }) => ('tracking' in event ? { tracking: event.tracking } : {})),
    setError: assign(({ event }) => ('error' in event ? { error: event.error } : {})),
  },
  guards: { isDocumentRoleComplete: () => false },
  delays: { SLOW_LOAD: SLOW_LOAD_IN_MS },
}).createMachine({
  id: 'vendorFlow',
  context: {},
  initial: 'DocumentRoleFlow',
  on: { SET_TRACKING_PARAMS: { actions: 'setTracking' } },
  states: {
    DocumentRoleFlow: {
      initial: 'VendorFlow',
      on: {
        COMPLETE_VENDOR_FLOW: '.UploadingVendorDocuments',
        COMPLETE_DOCUMENT_ROLE_FLOW: '.Complete',
        CANCEL_FLOW: 'Fallback',
      },
      states: {
        VendorFlow: {
          initial: 'Waiting',
          on: { CALLBACK_ERROR: { target: '.Error', actions: 'setError' } },
          states: {
            Waiting: {
              on: { SET_TRACKING_PARAMS: { target: 'Loading', actions: 'setTracking' }, DATA_LOAD: 'Open' },
            },
            Loading: { on: { DATA_LOAD: 'Open' }, after: { SLOW_LOAD: { actions: 'trackSlowLoad' } } },
            Open: {},
            Error: {
              tags: 'vendorFailed',
              // Only a reload helps a vendor that fails twice.
              on: { DATA_LOAD: 'Open', CALLBACK_ERROR: { target: '#vendorFlow.Error', actions: 'setError' } },
            },
          },
        },
        UploadingVendorDocuments: {
          tags: 'busy',
          initial: 'Busy',
          on: {
            COMPLETE_UPLOADING: 'ProcessingVendorDocuments',
            ERROR: { target: '.Error', actions: 'setError' },
          },
          states: { Busy: {}, Error: { tags: 'busyFailed' } },
        },
        ProcessingVendorDocuments: {
          tags: ['busy', 'processing'],
          initial: 'Busy',
          on: {
            COMPLETE_PROCESSING: [
              { guard: 'isDocumentRoleComplete', target: 'Complete' },
              { target: 'VendorFlow' },
            ],
            CALLBACK_ERROR: { target: 'VendorFlow.Error', actions: 'setError' },
            ERROR: { target: '.Error', actions: 'setError' },
          },
          states: { Busy: {}, Error: { tags: 'busyFailed' } },
        },
        Complete: { tags: 'complete' },
      },
    },
    /** The host takes the pictures itself. */
    Fallback: {
      tags: 'fallback',
      on: {
        COMPLETE_VENDOR_FLOW: 'DocumentRoleFlow.UploadingVendorDocuments',
        COMPLETE_DOCUMENT_ROLE_FLOW: 'DocumentRoleFlow.Complete',
      },
    },
    Error: { tags: 'failed' },
  },
})
