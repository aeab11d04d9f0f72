/*
 * Keeps in memory the answers a user gives for verification, next to the documents, the pending
 * flags and the progress of turning the account into a business one. The actions of
 * verificationActions reach one reducer, which answers with a new state. Completing tier 2 or
 * cancelling drops the answers but keeps the documents. The conversion is a nested object with its
 * own merge and reset.
 */
import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import * as actions from './verificationActions'

/** What the user has told to be verified. It stays in memory, and goes once it is sent or given up. */
interface PersonalData {
  readonly firstName: string | null
  readonly lastName: string | null
  readonly dateOfBirth: Date | null
  readonly occupationTitleId: number | null
  readonly ssn: string | null
  /** The last four digits. */
  readonly partialSSN: string | null
  /** Its lines are kept apart by line feeds. */
  readonly address: string | null
  readonly postCode: string | null
  readonly city: string | null
  readonly country: string | null
  readonly region: string | number | null
  readonly areaCode: string | null
  readonly phoneNumber: string | null
}

export interface VerificationState extends PersonalData {
  /**
   * Null at the start as well as for a user without documents; documentsLoaded tells the two
   * apart.
   */
  readonly documents?: DocumentsRecord | null
  /**
   * True once setDocuments brought a record or null; calling it without an argument turns this
   * back to false.
   */
  readonly documentsLoaded: boolean
  readonly userHasSeenVerificationFailedToast: boolean
  /** Sent, and not decided yet. */
  readonly isExpressVerificationPending: boolean
  readonly isStarterVerificationPending: boolean
  readonly convertAccountToCorporate: {
    readonly success: boolean
    readonly error: false | ApiFailure
    readonly loading: boolean
  }
}

/**
 * The freeze is shallow: the nested convertAccountToCorporate stays mutable, and the reset hands
 * out this same object, so it has to be copied, not changed.
 */
const INITIAL_STATE: VerificationState = Object.freeze({
  firstName: null,
  lastName: null,
  dateOfBirth: null,
  occupationTitleId: null,
  ssn: null,
  partialSSN: null,
  address: null,
  postCode: null,
  city: null,
  country: null,
  region: null,
  areaCode: null,
  phoneNumber: null,
  documents: null,
  documentsLoaded: false,
  userHasSeenVerificationFailedToast: false,
  isExpressVerificationPending: false,
  isStarterVerificationPending: false,
  convertAccountToCorporate: { success: false, error: false as const, loading: false },
})

/**
 * Starting from INITIAL_STATE also clears both pending flags, the toast flag and the conversion,
 * so a pending flag set before tier 2 completes is lost.
 */
const forgetAnswers = ({ documents, documentsLoaded }: VerificationState): VerificationState => ({
  ...INITIAL_STATE,
  documents,
  documentsLoaded,
})

/**
 * Each of its actions brings one key and leaves the others: while loading is true, a success gives
 * success and loading both true until loading is set to false.
 */
const convert = (
  state: VerificationState,
  { payload }: { payload: Partial<VerificationState['convertAccountToCorporate']> },
): VerificationState => ({
  ...state,
  convertAccountToCorporate: { ...state.convertAccountToCorporate, ...payload },
})

/**
 * storePayload serves where the payload's keys are the state's own, such as firstName; where they
 * differ, as date and dateOfBirth do, a handler renames them.
 */
export const verificationReducer = createReducer(INITIAL_STATE, on => [
  on(actions.setName, storePayload),
  on(actions.setDateOfBirth, (state, { payload }) => ({ ...state, dateOfBirth: payload.date })),
  on(actions.setOccupation, (state, { payload }) => ({ ...state, occupationTitleId: payload.titleId })),
  on(actions.setSSN, storePayload),
  on(actions.setPartialSSN, storePayload),
  on(actions.setAddress, storePayload),
  on(actions.setPhoneNumber, storePayload),
  on(actions.verificationTier2Complete, forgetAnswers),
  on(actions.cancelVerification, forgetAnswers),
  on(actions.setDocuments, (state, { payload: { documents } }) => ({
    ...state,
    documents,
    documentsLoaded: documents !== undefined,
  })),
  on(actions.setUserHasSeenVerificationFailedToast, storePayload),
  on(actions.setIsExpressVerificationPending, (state, { payload }) => ({
    ...state,
    isExpressVerificationPending: payload.isPending,
  })),
  on(actions.setIsStarterVerificationPending, (state, { payload }) => ({
    ...state,
    isStarterVerificationPending: payload.isPending,
  })),
  on(actions.setConvertAccountToCorporateSuccess, convert),
  on(actions.setConvertAccountToCorporateLoading, convert),
  on(actions.setConvertAccountToCorporateError, convert),
  on(actions.convertAccountToCorporateReset, state => ({
    ...state,
    convertAccountToCorporate: INITIAL_STATE.convertAccountToCorporate,
  })),
])
