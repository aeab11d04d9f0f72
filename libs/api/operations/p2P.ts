import { CsrfContextId } from '../CsrfContextId'
import type { HeaderRecord } from '../headers'
import { anyPayload, anyQuery, operationsOf, shape } from './operationsOf'

const operation = operationsOf('p2P')

export const getPeerToPeerLimit = operation('getPeerToPeerLimit', 'GET /p2p/limits', anyQuery)
export const getPeerToPeerRecipient = operation('getPeerToPeerRecipient', 'POST /p2p/recipients/check', {
  ...anyPayload,
  headers: shape<HeaderRecord>,
})
export const createPeerToPeerTransfer = operation('createPeerToPeerTransfer', 'POST /p2p/transfers', {
  csrf: CsrfContextId.TRANSFERS,
  ...anyPayload,
})
export const approvePeerToPeerTransfer = operation(
  'approvePeerToPeerTransfer',
  'POST /p2p/transfers/approve',
  anyPayload,
)

// Their keys in the query cache

export const getPeerToPeerLimitCacheKeys = getPeerToPeerLimit.cacheKeys
export const getPeerToPeerRecipientCacheKeys = getPeerToPeerRecipient.cacheKeys
export const createPeerToPeerTransferCacheKeys = createPeerToPeerTransfer.cacheKeys
export const approvePeerToPeerTransferCacheKeys = approvePeerToPeerTransfer.cacheKeys
