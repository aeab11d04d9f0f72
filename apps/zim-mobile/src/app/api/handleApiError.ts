import {
  convertIAPIErrorToEAPIError,
  isCsrfRefused,
  isErrorFalsySession,
  isSessionBlocked,
} from '@veltra/api/errorCodes'
import { createApiErrorHandler } from '@veltra/api/errorReporting/createApiErrorHandler'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { getSelectorSnapshot } from '../store/store'
import { getLogoutHandler } from './logout'

/** What every failed request comes to. */
export const handleApiError = createApiErrorHandler(
  (isBlocked = false) => void getLogoutHandler()?.(isBlocked),
)

type Failure = Parameters<typeof handleApiError>

/** Ends the session where the failure says so. What remains to be told goes on to `handleApiError`. */
export const handleFailure = async (
  failure: Failure,
  { isReportedWithoutLogout }: { isReportedWithoutLogout: boolean },
) => {
  const reason = convertIAPIErrorToEAPIError(failure[0])
  if (isErrorFalsySession(reason) && !isCsrfRefused(failure[0])) {
    if (!getSelectorSnapshot(isAuthenticatedSelector)) return
    const logout = getLogoutHandler()
    const isReported = logout ? await logout(isSessionBlocked(reason)) : isReportedWithoutLogout
    if (!isReported) return
  }
  handleApiError(...failure)
}
