import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import {
  approveDeviceLinkExpiredSelector,
  setDeviceApprovalLinkExpired,
  startCheckDeviceApproval,
  stopCheckDeviceApproval,
} from '@veltra/authentication/auth'
import { errorSelector, isResendingSelector, resendApproval, setError } from '../state/devices'

const LINK_LIFETIME_IN_MS = 20 * 60_000
/** The e-mail needs a moment to arrive. */
const RESEND_DELAY_IN_MS = 10_000

/** Waits for the user to open the link in the approval e-mail. The sign-in screen beneath then goes on. */
export const useDeviceApproval = (username: string) => {
  const dispatch = useDispatch()
  const isLinkExpired = useSelector(approveDeviceLinkExpiredSelector)
  const isResending = useSelector(isResendingSelector)
  const resendError = useSelector(errorSelector)
  const [openedAt] = useState(Date.now)
  const [resentAt, setResentAt] = useState<number>()
  const [resendPossible, setResendPossible] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setResendPossible(true), RESEND_DELAY_IN_MS)
    return () => clearTimeout(timer)
  }, [])

  useEffect(() => {
    if (isLinkExpired) return
    dispatch(startCheckDeviceApproval(username))
    return () => void dispatch(stopCheckDeviceApproval())
  }, [dispatch, isLinkExpired, username])

  // After a failed resend the first link is still the one that counts.
  const error = resentAt === undefined ? undefined : resendError
  const newLinkAt = error ? undefined : resentAt

  return {
    isLinkExpired,
    isResending,
    resendPossible,
    resent: newLinkAt !== undefined,
    error,
    expiresAt: (newLinkAt ?? openedAt) + LINK_LIFETIME_IN_MS,
    onExpired: () => dispatch(setDeviceApprovalLinkExpired(true)),
    onResend: () => {
      dispatch(setError())
      dispatch(resendApproval(username))
      setResentAt(Date.now())
    },
  }
}
