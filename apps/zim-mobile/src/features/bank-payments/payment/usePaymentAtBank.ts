import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import { askPlaid } from '@veltra/funding/askPlaid'
import { loadDepositLimits, loadDepositStatuses } from '@veltra/funding/deposits/actions'
import { resetPlaidLinkToken } from '@veltra/funding/plaidEU/actions'
import { plaidLinkTokenSelector } from '@veltra/funding/plaidEU/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { errorReporting } from '@veltra/platform/errorReporting'
import { LinkErrorCode, type LinkExit, type LinkSuccess } from '@veltra/platform/plaidLink'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePaymentTracking } from '../usePaymentTracking'
import { closeAbovePayment, showPaid } from './outcome'

const EXIT = 'Plaid: Bank connectivity non success exit'

/** The bank has said no, or nothing. */
const UNCONFIRMED: readonly (string | undefined)[] = [
  LinkErrorCode.INSUFFICIENT_CREDENTIALS,
  LinkErrorCode.INVALID_MFA,
  LinkErrorCode.INSTITUTION_NOT_RESPONDING,
]

const getKind = ({ error }: LinkExit) => {
  if (!error || Object.values(error).every(text => !text)) return 'canceled'
  return UNCONFIRMED.includes(error.errorCode) ? 'bankConfirmation' : 'connection'
}

/** Plaid closes before another screen opens. */
const afterPlaid = () => new Promise<void>(resolve => void setTimeout(resolve))

/** Has the user approve the payment at the bank, and leads on to how it ended. */
export const usePaymentAtBank = (formattedAmount: string) => {
  const dispatch = useDispatch()
  const { replace, resetTo } = useNavigation()
  const leave = useLeaveScreen()
  const whenInFront = useWhenInFront()
  const params = useParams<Routes.PlaidLoading>()
  const { assetId } = params
  const tracked = usePaymentTracking()
  const [token] = useState(useSelector(plaidLinkTokenSelector))

  const showError = async (type: ReturnType<typeof getKind>) => {
    await afterPlaid()
    if (await whenInFront()) replace(Routes.PlaidDepositError, { ...params, type })
  }

  const readAnew = () => {
    dispatch(loadDepositStatuses(assetId))
    dispatch(loadDepositLimits(assetId, true))
  }

  const succeed = async ({ metadata: { linkSessionId } }: LinkSuccess) => {
    trackEvent('Plaid: Deposit success', { ...tracked, linkSessionId })
    readAnew()
    const paid = { ...params, formattedAmount }
    closeAbovePayment(params)
    await afterPlaid()
    if (await whenInFront()) resetTo(Routes.PlaidDepositSuccess, paid)
    else showPaid(paid)
  }

  const exit = (outcome: LinkExit) => {
    const { error, metadata } = outcome
    const details = {
      ...tracked,
      errorCode: error?.errorCode,
      errorType: error?.errorType,
      errorMessage: error?.errorMessage,
      metadataLinkSessionId: metadata.linkSessionId,
      metadataRequestId: metadata.requestId,
      metadataStatus: metadata.status,
    }
    trackEvent(EXIT, details)
    errorReporting.captureMessage(EXIT, { extra: { ...details, plaidMetadata: metadata, plaidError: error } })
    // Who had approved the payment before they left has paid all the same.
    readAnew()
    return showError(getKind(outcome))
  }

  const pay = useEffectEvent(async () => {
    // The browser's way forward has led to a payment that is over.
    if (!token) return leave()
    dispatch(resetPlaidLinkToken())
    try {
      // Who signs in while Plaid is open hears nothing of it.
      const outcome = await runInSession(() => askPlaid({ token, noLoadingState: true }))
      await ('success' in outcome ? succeed(outcome.success) : exit(outcome.exit))
    } catch (failure) {
      if (failure instanceof SessionEnded) return
      recordError(failure)
      await showError('connection')
    }
  })
  useEffect(() => void pay(), [])

  return { isPaying: token !== null }
}
