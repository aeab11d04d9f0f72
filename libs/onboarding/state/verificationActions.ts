import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { createAction } from '@veltra/framework/createAction'
import { config } from '../configuration'

// What the user tells to be verified. None of it may be logged, stored or reported.

export const setName = createAction(
  'ONBOARDING/VERIFICATION/SET_NAME',
  (firstName: string, lastName: string) => ({ firstName, lastName }),
)
export const setDateOfBirth = createAction('ONBOARDING/VERIFICATION/SET_DATE_OF_BIRTH', (date: Date) => ({
  date,
}))
/** One of `occupations`, by its id. */
export const setOccupation = createAction('ONBOARDING/VERIFICATION/SET_OCCUPATION', (titleId: number) => ({
  titleId,
}))
export const setSSN = createAction('ONBOARDING/VERIFICATION/SET_SSN', (ssn: string) => ({ ssn }))
/** The last four digits, where the exchange is content with them. */
export const setPartialSSN = createAction(
  'ONBOARDING/VERIFICATION/SET_PARTIAL_SSN',
  (partialSSN: string) => ({
    partialSSN,
  }),
)
export const setAddress = createAction(
  'ONBOARDING/VERIFICATION/SET_ADDRESS',
  (
    /** Its lines are kept apart by line feeds. */
    address: string,
    postCode: string,
    city: string,
    country: string,
    /** An id, or a name where the exchange has no id for it. */
    region: string | number,
  ) => ({ address, postCode, city, country, region }),
)
export const setPhoneNumber = createAction(
  'ONBOARDING/VERIFICATION/SET_PHONE',
  (areaCode: string, phoneNumber: string) => ({ areaCode, phoneNumber }),
)

// How far the verification has got

export type TargetTier = 'express' | 'starter' | 't3'

/** Without a tier the user waits for nothing any more. */
export const setTargetVerificationTier = createAction(
  'ONBOARDING/VERIFICATION/SET_TARGET_VERIFICATION_TIER',
  (tier?: TargetTier) => ({ tier }),
)
export const verificationTier2Submitted = createAction(
  'ONBOARDING/VERIFICATION/TIER_2_SUBMITTED',
  (isExpress: boolean) => ({ isExpress }),
)
export const verificationTier2Complete = createAction(
  'ONBOARDING/VERIFICATION/TIER_2_COMPLETE',
  (isExpress: boolean, isStarter: boolean = false) => ({ isExpress, isStarter }),
)
export const verificationTier2ExpressFailed = createAction('ONBOARDING/VERIFICATION/TIER_2_EXPRESS_FAILED')
export const tier3VerificationSuccessful = createAction(
  'ONBOARDING/VERIFICATION/TIER_3_VERIFICATION_SUCCESSFUL',
)
export const verificationTier3Failed = createAction('ONBOARDING/VERIFICATION/TIER_3_FAILED')
/** Forgets what the user has told. */
export const cancelVerification = createAction('ONBOARDING/VERIFICATION/CANCEL')

export const setIsExpressVerificationPending = createAction(
  'ONBOARDING/VERIFICATION/SET_IS_EXPRESS_VERIFICATION_PENDING',
  (isPending: boolean) => ({ isPending }),
)
export const setIsStarterVerificationPending = createAction(
  'ONBOARDING/VERIFICATION/SET_IS_STARTER_VERIFICATION_PENDING',
  (isPending: boolean) => ({ isPending }),
)

const withDelay = (delay = config.checkExpressVerificationStatusDelay) => ({ delay })

/** Asks after a delay in milliseconds, and then again and again, until the exchange has decided. */
export const checkExpressVerificationStatus = createAction(
  'ONBOARDING/VERIFICATION/CHECK_EXPRESS_VERIFICATION_STATUS',
  withDelay,
)
export const checkStarterVerificationStatus = createAction(
  'ONBOARDING/VERIFICATION/CHECK_STARTER_VERIFICATION_STATUS',
  withDelay,
)
export const checkTier3VerificationStatus = createAction(
  'ONBOARDING/VERIFICATION/CHECK_TIER_3_VERIFICATION_STATUS',
  (delay: number = 60_000) => ({ delay }),
)

export const setAccountVerificationPendingDate = createAction(
  'APP/SET_ACCOUNT_VERIFICATION_PENDING_DATE',
  (verificationPendingDate: string) => ({ verificationPendingDate }),
)
export const setAccountVerificationPending = createAction(
  'APP/SET_ACCOUNT_VERIFICATION_PENDING',
  (verificationPending: boolean) => ({ verificationPending }),
)
export const setHasSentVerificationStatus = createAction('APP/SET_HAS_SENT_VERIFICATION_STATUS')

// Documents

export const getDocuments = createAction('ONBOARDING/VERIFICATION/GET_DOCUMENTS')
export const loadDocuments = createAction('ONBOARDING/VERIFICATION/LOAD_DOCUMENTS')
/** Null says that there are none. */
export const setDocuments = createAction(
  'ONBOARDING/VERIFICATION/SET_DOCUMENTS',
  (documents?: DocumentsRecord | null) => ({ documents }),
)
/** Every document that the verification asks for has been uploaded. */
export const documentUploadComplete = createAction('ONBOARDING/VERIFICATION/UPLOAD_COMPLETE')
export const setUserHasSeenVerificationFailedToast = createAction(
  'ONBOARDING/VERIFICATION/SET_USER_HAS_SEEN_VERIFICATION_FAILED_TOAST',
  (payload: { userHasSeenVerificationFailedToast: boolean }) => payload,
)

// From a person's account to that of a business

export const convertAccountToCorporate = createAction('ONBOARDING/CONVERT_ACCOUNT_TO_CORPORATE')
export const setConvertAccountToCorporateSuccess = createAction(
  'ONBOARDING/CONVERT_ACCOUNT_TO_CORPORATE_SUCCESS',
  (success: boolean) => ({ success }),
)
export const setConvertAccountToCorporateLoading = createAction(
  'ONBOARDING/CONVERT_ACCOUNT_TO_CORPORATE_LOADING',
  (loading: boolean) => ({ loading }),
)
/** Whether it is unknown what the exchange has done, too. */
export const setConvertAccountToCorporateError = createAction(
  'ONBOARDING/CONVERT_ACCOUNT_TO_CORPORATE_ERROR',
  (error: ApiFailure) => ({ error }),
)
export const convertAccountToCorporateReset = createAction('ONBOARDING/CONVERT_ACCOUNT_TO_CORPORATE_RESET')
