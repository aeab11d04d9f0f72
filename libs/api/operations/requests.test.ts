import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { StepUpTokenScope, TfaId } from '../enumerations'
import { startServer } from '../testing/startServer'
import * as account from './account'
import * as auction from './auction'
import { getBaselRiskWithFallback } from './baselRisk'
import * as deposits from './deposits'
import { revokeAllDevices, revokeDevice } from './devices'
import { setAutoAllocate } from './earnings'
import { startDocumentVerification, submitKycFlowData } from './kyc'
import { updateSpotMarginFlags } from './margin'
import { updateUserNotificationPreference } from './notifications'
import { cancelOrders, createOrderBatch, getOrderHistory } from './orders'
import { getPeerToPeerRecipient } from './p2P'
import { getAccountPreferencesTyped, updatePreferences } from './preferences'
import { getAccountSecretKeyInfo, removeTwoFactorConfiguration } from './secondFactors'
import { logout, sessionActivity } from './sessions'
import { createStepUpToken } from './stepUp'
import { executePtlQuote } from './trades'
import { deleteWeb3Wallet } from './wallet'
import { getWalletTransferInfo, walletTransfer } from './wallets'
import * as withdrawals from './withdrawals'

const JSON_TYPE = 'application/json'
const body = { a: '1' }
const path = { id: 'V1' }

let server: Awaited<ReturnType<typeof startServer>>
beforeAll(async () => void (server = await startServer()))
afterAll(() => server.close())
beforeEach(() => server.reset({ csrf: { auth: 'held' } }))

interface Sent {
  /** Whose token the request carries. */
  guard?: string
  /** Sent as JSON. */
  body?: object
  headers?: Record<string, string>
}
type Case = [target: string, request: () => Promise<unknown>, sent?: Sent]

const cases: Case[] = [
  ['DELETE /orders', () => cancelOrders({ payload: { otp: '1' } }), { body: { otp: '1' } }],
  [
    'POST /orders/batch',
    () => createOrderBatch({ payload: body, config: { csrf: { contextId: 'ptl' } } }),
    { guard: 'ptl', body },
  ],
  [
    'GET /orders/history?close=true&close_count=30&open=false',
    () => getOrderHistory({ query: { open: false, close: true, close_count: 30 } }),
  ],
  ['DELETE /session', () => logout({ headers: { 'x-pow': '42' } }), { headers: { 'x-pow': '42' } }],
  ['POST /session/activity', () => sessionActivity(), { guard: 'sessionextend' }],

  [
    'PUT /account',
    () =>
      account.activateAccount({
        payload: { code: '1', device_name: 'd', session_type: 'extended' },
        headers: { 'x-pow': '42' },
        options: { headers: { 'x-slid': 'S' } },
      }),
    {
      body: { code: '1', device_name: 'd', session_type: 'extended' },
      headers: { 'x-pow': '42', 'x-slid': 'S' },
    },
  ],
  ['POST /account/settings/email/confirm', () => account.updateEmailResend(), { guard: 'settingsaccount' }],
  [
    'GET /account/balance/history?quote=USD&resolution=1&selected_assets=%7B%22name%22%3A%22XBT%22%2C%22category%22%3A%22spot%22%7D',
    () =>
      account.getHistoricalAccountBalances({
        query: { quote: 'USD', resolution: 1, selected_assets: [{ name: 'XBT', category: 'spot' }] },
      }),
  ],
  [
    'DELETE /account/settings/mfa/main/V1',
    () =>
      removeTwoFactorConfiguration({ path: { variant: TfaId.Main, id: 'V1' }, payload: { step_up: 'T' } }),
    { guard: 'securitytfa', body: { step_up: 'T' } },
  ],
  [
    'POST /account/tfa/master',
    () => getAccountSecretKeyInfo({ payload: { code: '1' } }),
    { body: { code: '1' } },
  ],
  [
    'POST /account/step-up/two-factor',
    () => createStepUpToken({ path: { scope: StepUpTokenScope.TwoFactor }, payload: { otp: '1' } }),
    { guard: 'securitytfa', body: { otp: '1' } },
  ],
  ['DELETE /devices/V1', () => revokeDevice({ path })],
  ['DELETE /devices?include_current=true', () => revokeAllDevices({ query: { include_current: true } })],
  [
    'PUT /preferences',
    () => updatePreferences({ payload: { 'global.language': 'de' } }),
    { body: { 'global.language': 'de' } },
  ],

  [
    'PUT /margin/flags',
    () => updateSpotMarginFlags({ payload: { margin_enabled: true, ref_currency: null } }),
    { body: { margin_enabled: true, ref_currency: null } },
  ],
  [
    'PUT /trades/ptl/Q1',
    () => executePtlQuote({ path: { quoteId: 'Q1' }, payload: body }),
    { guard: 'ptl', body },
  ],
  ['PATCH /kyc/flows/V1', () => submitKycFlowData({ path, payload: body }), { body }],
  [
    'POST /kyc/start_document_verification',
    () => startDocumentVerification({ payload: body, headers: { 'Content-Type': 'text/plain' } }),
    { body, headers: { 'content-type': 'text/plain' } },
  ],
  [
    'POST /earn/auto/set',
    () => setAutoAllocate({ payload: { yield_source: ['staking'] } }),
    { guard: 'earnings', body: { yield_source: ['staking'] } },
  ],
  ['GET /wallets/transfer/futures/info', () => getWalletTransferInfo({ path: { walletType: 'futures' } })],
  [
    'POST /wallets/transfer',
    () => walletTransfer({ payload: { asset: 'XBT', amount: '1', from: 'spot', to: 'futures' } }),
    { guard: 'transfers', body: { asset: 'XBT', amount: '1', from: 'spot', to: 'futures' } },
  ],

  [
    'DELETE /deposits/plaid/I1?asset=USD',
    () => deposits.deletePlaidAccount({ path: { itemId: 'I1' }, query: { asset: 'USD' } }),
    { guard: 'deposit' },
  ],
  [
    'DELETE /deposits/direct/funding/A1',
    () =>
      deposits.directFundingDeleteAccount({
        path: { accountId: 'A1' },
        payload: { asset: 'USD', method: 'PayPal' },
      }),
    { guard: 'deposit', body: { asset: 'USD', method: 'PayPal' } },
  ],
  [
    'GET /deposits/credit-card/ptl/R1/Q1',
    () => deposits.creditCardTransactionStatus({ path: { quoteId: 'Q1', refId: 'R1' } }),
  ],
  [
    'PUT /custody/vaults/V1/deposits/addresses',
    () => deposits.listCustodyDepositAddresses({ path, payload: body }),
    { body },
  ],
  [
    'POST /custody/vaults/V1/withdrawals/addresses',
    () => withdrawals.updateCustodyWithdrawalAddresses({ path, payload: body }),
    { guard: 'custody', body },
  ],
  ['DELETE /withdrawals/addresses/K1', () => withdrawals.deleteWithdrawalAddress({ path: { key: 'K1' } })],
  [
    'GET /withdrawals/decode/XBT/Bitcoin%20Lightning/lnbc1',
    () =>
      withdrawals.decodeWithdrawalRequest({
        path: { asset: 'XBT', method: 'Bitcoin Lightning', encodedRequest: 'lnbc1' },
      }),
  ],
  [
    'POST /p2p/recipients/check',
    () =>
      getPeerToPeerRecipient({
        payload: body,
        headers: {},
        options: { headers: { 'Content-Type': 'text/plain' } },
      }),
    { body },
  ],

  [
    'PATCH /notifications/preferences',
    () =>
      updateUserNotificationPreference({
        payload: { scope: 's', enabled: true, product: 'zim', channel: 'mobile' },
      }),
    { body: { scope: 's', enabled: true, product: 'zim', channel: 'mobile' } },
  ],
  ['DELETE /nft/web3wallet/V1', () => deleteWeb3Wallet({ path }), { guard: 'nft' }],
  ['DELETE /nft/auction/bid', () => auction.cancelBid({ payload: body }), { guard: 'trade', body }],
  ['POST /nft/auction/bid', () => auction.placeBid({ payload: body }), { body }],
]

it.each(cases)('%s', async (target, request, sent = {}) => {
  await request()
  expect(server.targets()).toEqual([...(sent.guard ? [`GET /csrf/${sent.guard}`] : []), target])
  const last = server.received.at(-1)
  expect(last?.body).toBe(sent.body ? JSON.stringify(sent.body) : '')
  expect(last?.headers['content-type']).toBe(
    sent.headers?.['content-type'] ?? (sent.body ? JSON_TYPE : undefined),
  )
  expect(last?.headers).toMatchObject(sent.headers ?? {})
})

it('asks for several preferences at once, and gives them as they are', async () => {
  const target = 'GET /preferences?keys=global.language&keys=global.display_currency'
  server.replies[target] = { body: { result: { 'global.language': 'de' } } }
  const preferences = await getAccountPreferencesTyped(['global.language', 'global.display_currency'])
  expect(preferences).toEqual({ 'global.language': 'de' })
})

describe('the rating of a region', () => {
  it('is that of the part of the country, where one is known', async () => {
    server.replies['GET /basel/US:NY'] = { body: { result: { code: 'red', restricted: true } } }
    expect(await getBaselRiskWithFallback('US', 'NY')).toEqual({ code: 'red', restricted: true })
  })

  it('is green where the exchange has none', async () => {
    server.replies['GET /basel/DE'] = { status: 404, body: '' }
    expect(await getBaselRiskWithFallback('DE', '')).toEqual({ code: 'green', restricted: false })
  })

  it.each([{ status: 500, body: '' }, { isLost: true }])('is unknown after %j', async reply => {
    server.replies['GET /basel/DE'] = reply
    await expect(getBaselRiskWithFallback('DE')).rejects.toThrow()
  })
})
