/*
 * Names what can happen to the margin declaration and to the certification of Canadian clients.
 * For both, a submit action starts the request, and error and success actions carry its outcome to
 * the reducer cases, where success stays until it is reset. The declaration has a loading flag
 * besides.
 */
import type { ApiFailure } from '@veltra/api/errorCodes/parseApiError'
import type { UserDeclaration } from '@veltra/api/operations/accountRecords'
import { createAction } from '@veltra/framework/createAction'

/**
 * An action creator in ../marginEligibility.ts uses the same type string, so a change of one must
 * be made in the other.
 */
export const loadMarginEligibilityDeclaration = createAction(
  'USER_ACCOUNT/LOAD_MARGIN_ELIGIBILITY_DECLARATION',
)
/**
 * Replaces the whole stored declaration; nothing is merged.
 */
export const setMarginElibilityDeclaration = createAction(
  'USER_ACCOUNT/SET_MARGIN_ELIGIBILITY_DECLARATION',
  (declaration: UserDeclaration) => ({ declaration }),
)
/**
 * The payload's key is also the name of the field in the state, because the reducer spreads the
 * payload into it.
 */
export const setMarginElibilityDeclarationLoading = createAction(
  'USER_ACCOUNT/SET_MARGIN_ELIGIBILITY_DECLARATION_LOADING',
  (isLoading: boolean) => ({ isLoading }),
)
/** Without an error, the last one is cleared. */
export const setMarginElibilityDeclarationError = createAction(
  'USER_ACCOUNT/SET_MARGIN_ELIGIBILITY_DECLARATION_ERROR',
  (error?: ApiFailure) => ({ error }),
)
/**
 * Does more than set a flag: the effects also wait for it to load the declaration once more later.
 */
export const setMarginElibilityDeclarationSuccess = createAction(
  'USER_ACCOUNT/SET_MARGIN_ELIGIBILITY_DECLARATION_SUCCESS',
)
export const resetMarginElibilityDeclarationSuccess = createAction(
  'USER_ACCOUNT/RESET_MARGIN_ELIGIBILITY_DECLARATION_SUCCESS',
)
/** Takes the sentence that the user has typed. */
export const submitMarginEligibilityDeclaration = createAction(
  'USER_ACCOUNT/SUBMIT_MARGIN_ELIGIBILITY_DECLARATION',
  (userInput: string) => ({ userInput }),
)

/** As what Canadians have themselves certified, which decides how much they may buy. */
export type CanadaCertificationType = 'permitted' | 'accredited' | 'eligible' | 'none'

export const submitCanadaClientCertification = createAction(
  'USER_ACCOUNT/SUBMIT_CANADA_CLIENT_CERTIFICATION',
  (certificationType: CanadaCertificationType) => ({ certificationType }),
)
/**
 * Starts the same later load as the success of a declaration.
 */
export const setCanadaClientCertificationSuccess = createAction(
  'USER_ACCOUNT/SET_CANADA_CLIENT_CERTIFICATION_SUCCESS',
)
export const resetCanadaClientCertificationSuccess = createAction(
  'USER_ACCOUNT/RESET_CANADA_CLIENT_CERTIFICATION_SUCCESS',
)
/** Without an error, the last one is cleared. */
export const setCanadaClientCertificationError = createAction(
  'USER_ACCOUNT/SET_CANADA_CLIENT_CERTIFICATION_ERROR',
  (error?: ApiFailure) => ({ error }),
)
