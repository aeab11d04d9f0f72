/*
 * Lists the ways to withdraw with their fees and limits, and makes, cancels and reports
 * withdrawals. A client first gets the methods, each with a fee token made for that moment; the
 * token comes back with the request for a fee and with the withdrawal itself, and is checked both
 * times. Both also split the amount through `splitWithdrawal`, so that the fee shown is worked out
 * as the fee charged. The transfers themselves are kept by the account's funding.
 */
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import {
  cancelWithdrawal,
  createInteracWithdrawalRequest,
  createWithdrawal,
  decodeWithdrawalRequest,
  getPublicWithdrawalMethods,
  getWithdrawalFee,
  getWithdrawalMethods,
  getWithdrawalsLimits,
  getWithdrawalStatus,
  listFundingWithdrawalHolds,
  withdrawalMethodsInfo,
} from '@veltra/api/operations/withdrawals'
import { NumberValue } from '@veltra/framework/NumberValue'
import { checkCode } from '../accounts/security'
import type { AddressBookEntry } from '../funding/createAddresses'
import { checkFeeToken, createFeeToken, splitWithdrawal } from '../funding/fees'
import { checkInvoice, isLightning, readInvoice } from '../funding/invoices'
import type { Method } from '../funding/methods'
import { isOrchestrated } from '../funding/orchestration'
import type { Transfer } from '../funding/transfer'
import { readText } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type SignedInCall } from '../http/route'
import { Rejection } from '../Rejection'
import { readAmount } from '../trading/readTerms'
import { findEntry } from './addressBook'
import { findAsset, findMethod, readAsset, selectMethods, toNetworkInfo, toTransferRecord } from './deposits'

const SATS_IN_A_BITCOIN = 100_000_000

const typeOf = (method: Method) => {
  // Asked before the kind of asset, so an orchestrated method is '34' whether it pays out coins or
  // fiat.
  if (isOrchestrated(method)) return { type: '34', type_name: 'Withdrawal Orchestration' }
  return method.asset.isFiat ? { type: '3', type_name: 'Bank' } : { type: '1', type_name: 'Crypto' }
}

/**
 * Needs no account, only the clock for the fee tokens and the query.
 */
const createMethodRecords = (
  { exchange, query }: Pick<SignedInCall, 'exchange' | 'query'>,
  methods: Method[],
): WithdrawalMethod[] => {
  // Only the exact text 'true' counts; without it orchestrated methods are left out.
  const isWithOrchestration = query.withdrawal_orchestration === 'true'
  return methods.flatMap(method => {
    const { name, asset, withdrawals, id, weight } = method
    // An empty array makes `flatMap` drop the method, while the record below is added as one
    // element. This check also lets the code below read `withdrawals` freely.
    if (!withdrawals || (isOrchestrated(method) && !isWithOrchestration)) return []
    return {
      id,
      name,
      asset: asset.code,
      ...typeOf(method),
      sort_weight: weight,
      validate: withdrawals.fields,
      needs_activation: false,
      min_amount: withdrawals.minimum,
      max_amount: withdrawals.maximum,
      fee: withdrawals.fee,
      fee_percentage: withdrawals.percentage ?? '0',
      fee_max: withdrawals.most ?? '0',
      fee_token: createFeeToken(method, exchange.seconds()),
      ...(method.network && { withdrawal_network_info: toNetworkInfo(method) }),
    }
  })
}

/**
 * Adds what only withdrawals report to the common transfer record. The wallet routes use it too,
 * for transfers to and from futures. The time is cut to whole seconds: 1000.8 becomes 1000.
 */
export const toWithdrawalRecord = (call: Pick<SignedInCall, 'exchange' | 'request'>, transfer: Transfer) => ({
  ...toTransferRecord(call, transfer),
  request_time: Math.floor(transfer.time),
  status_properties: transfer.properties,
})

const findMethodOf = (call: SignedInCall, entry: AddressBookEntry, wanted: unknown) => {
  // A method fixed in the entry wins over the wanted one. Otherwise the wanted one is taken if the
  // entry lists it, or else the first in the list: with methods A and B, asking for B gives B, and
  // asking for C gives A.
  const name = entry.method ?? entry.methods?.find(it => it === wanted) ?? entry.methods?.[0]
  return findMethod(call, entry.asset, name)
}

export const withdrawalRoutes = [
  signedIn(getWithdrawalMethods, call => createMethodRecords(call, selectMethods(call))),

  signedIn(getPublicWithdrawalMethods, call => createMethodRecords(call, selectMethods(call))),

  signedIn(withdrawalMethodsInfo, call =>
    createMethodRecords(
      call,
      call.exchange.methods.filter(({ asset }) => asset.code === readAsset(call.params.asset)),
    ),
  ),

  signedIn(getWithdrawalsLimits, call => {
    const { account, exchange, query } = call
    const asset = findAsset(call, query.asset)
    const funding = exchange.fundingOf(account)
    const { limits } = funding.limitsOf('withdrawal', asset, exchange.seconds())
    const free = funding.withdrawable(asset.code, exchange.seconds())
    const bounds = [free, new NumberValue(limits.remaining.daily)]
    // Sorted upwards, the first is the smaller bound. With 3 free and 2 left for the day, the
    // maximum is 2; with 1 free it is 1.
    const [maximum] = bounds.toSorted((one, other) => (one.lt(other) ? -1 : 1))
    // Only `maximum` is replaced; the other limits pass through as they came from the funding.
    return { ...limits, limit: { ...limits.limit, maximum: String(maximum) } }
  }),

  signedIn(listFundingWithdrawalHolds, () => []),

  signedIn(getWithdrawalFee, call => {
    const { query, exchange } = call
    const method = findMethod(call, query.asset, query.method_name)
    // The token is checked against this very method, so the method has to be found first.
    checkFeeToken(method, query.fee_token, exchange.seconds())
    const { total, net, fee } = splitWithdrawal(
      method,
      readAmount(query, 'amount'),
      query.fee_included === 'true',
    )
    return {
      asset: method.asset.code,
      fee_amount: fee,
      total_amount: total,
      net_amount: net,
      fee_details: {
        fee: method.withdrawals?.fee ?? '0',
        fee_percentage: method.withdrawals?.percentage ?? '0',
      },
    }
  }),

  signedIn(createWithdrawal, call => {
    const { account, body, exchange } = call
    // The one-time code comes first: if it is refused, neither the address book nor the funds have
    // been touched.
    checkCode(account, 'tfa_funds_withdraw', body.otp)
    const entry = findEntry(call, readText(body, 'name'))
    // The method is looked up by the entry's asset further down, so a body that names another
    // asset has to be refused here.
    if (readAsset(body.asset) !== entry.asset) throw invalidArgument('asset', body.asset)
    if (entry.needs_verification) throw new Rejection('Funding:Verification needed')
    const method = findMethodOf(call, entry, body.method)
    checkFeeToken(method, body.fee_token, exchange.seconds())
    // In the body the flag is a boolean, whereas the fee route gets the text 'true' in its query.
    // Anything but `true` means that the fee comes on top of the amount.
    const split = splitWithdrawal(method, readAmount(body, 'amount'), body.fee_included === true)
    // The memo is used only where `tag` is undefined. Address 'abc' with tag '7' becomes
    // 'abc?dt=7' below; with no tag, or an empty one, it stays 'abc'.
    const { address, tag = entry.info.memo } = entry.info
    // The address of a bank account is where its owner lives. Many share one for coins, and only the tag tells them apart.
    const destination =
      method.asset.isFiat || !address ? entry.id : [address, tag].filter(Boolean).join('?dt=')
    // For Lightning the destination is an invoice. It has to be checked before `withdraw`, while a
    // refusal still leaves the funds as they were.
    if (isLightning(method)) checkInvoice(method, destination, exchange.seconds())
    const sent = exchange.fundingOf(account).withdraw(method, split, destination, exchange.seconds())
    return { reference_id: sent.reference_id }
  }),

  signedIn(createInteracWithdrawalRequest, call => {
    const { account, body, exchange } = call
    checkCode(account, 'tfa_funds_withdraw', body.otp)
    const method = findMethod(call, body.asset, body.method)
    // The fee is taken as included whatever the body says. No address book entry is involved: the
    // money goes to the account's own email address.
    const split = splitWithdrawal(method, readAmount(body, 'amount'), true)
    const sent = exchange.fundingOf(account).withdraw(method, split, account.email, exchange.seconds())
    return { reference_id: sent.reference_id }
  }),

  signedIn(cancelWithdrawal, ({ account, exchange, params }) =>
    exchange.fundingOf(account).cancel(params.ref_id, exchange.seconds()),
  ),

  signedIn(getWithdrawalStatus, call =>
    call.exchange
      .fundingOf(call.account)
      .transfers.filter(
        ({ kind, asset }) => kind === 'withdrawal' && asset === (readAsset(call.query.asset) ?? asset),
      )
      .map(transfer => toWithdrawalRecord(call, transfer))
      .reverse(),
  ),

  signedIn(decodeWithdrawalRequest, ({ params, exchange, account }) => {
    const { amount, expiry } = readInvoice(params.encoded_request)
    // Looks only through this account's transfers. A failed payment doesn't count, so its invoice
    // still shows as unpaid.
    const isPaid = exchange
      .fundingOf(account)
      .transfers.some(({ info, status }) => info === params.encoded_request && status !== 'Failure')
    // The invoice's amount is in bitcoin: 0.0005 times 100,000,000 gives 50,000 satoshis.
    return {
      num_satoshis: Number(new NumberValue(amount).multiply(SATS_IN_A_BITCOIN)),
      expiry,
      paid: isPaid,
    }
  }),
]
