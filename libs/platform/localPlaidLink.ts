/*
 * Plays a bank-linking session through one dialog, whose button decides how `open` settles: with a
 * public token, with an exit that may carry an error, or by rejecting. Meanwhile it reports OPEN,
 * then HANDOFF or EXIT, on the shared `plaidEvents$`, and the closing event goes out before the
 * caller has the result.
 */
import { buildEnvironment } from './buildEnvironment'
import { showDialog } from './dialogs'
import { plaidEvents$ } from './plaidEvents'
import { LinkErrorCode, type PlaidLinkKit } from './plaidLinkKit'
import { createUniqueId } from './uniqueId'

const SUCCEED = 'Succeed'
const LEAVE = 'Leave'
const FAIL_TO_OPEN = 'Fail to open'

type Options = { address?: string; request?: typeof fetch }

/** Stands in for the service that links banks: the user says how it ends. Only the sandbox exchange knows its answers. */
export const createLocalPlaidLink = ({
  address = buildEnvironment.SANDBOX_URL,
  request = (...args) => fetch(...args),
}: Options = {}): PlaidLinkKit => ({
  async open({ token }) {
    if (!address) throw new Error('This build has no module that links banks')
    plaidEvents$.next({ eventName: 'OPEN', metadata: {} })
    const answer = await showDialog({
      title: 'Stand-in for Plaid',
      message: 'No real bank is asked here. How shall it end?',
      buttons: [
        ...[...Object.values(LinkErrorCode), FAIL_TO_OPEN].map(text => ({ text })),
        { text: SUCCEED },
        { text: LEAVE, style: 'cancel' },
      ],
    })
    const linkSessionId = createUniqueId()
    // Rejects after OPEN, with no closing event.
    if (answer?.text === FAIL_TO_OPEN) throw new Error('Plaid can’t be opened')
    if (answer?.text === SUCCEED) {
      // Where a payment waits for it, the bank now pays.
      await request(`${address}/sandbox/payments/${token}`, { method: 'POST' })
      // Sent only once the request has resolved; if that rejects, so does `open`.
      plaidEvents$.next({ eventName: 'HANDOFF', metadata: {} })
      return { success: { publicToken: `public-sandbox-${createUniqueId()}`, metadata: { linkSessionId } } }
    }
    // The remaining buttons bear the error codes as their texts, so the text is the code. Leaving,
    // or an answer without a button, gives undefined and an exit without `error`.
    const errorCode = answer?.text === LEAVE ? undefined : answer?.text
    plaidEvents$.next({ eventName: 'EXIT', metadata: { errorCode } })
    const error = { errorCode, errorType: 'ITEM_ERROR', errorMessage: 'Chosen in the stand-in' }
    return { exit: { ...(errorCode && { error }), metadata: { linkSessionId } } }
  },
})
