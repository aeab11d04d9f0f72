import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import {
  approveWithdrawalAddress,
  cancelWithdrawal,
  createInteracWithdrawalRequest,
  createWithdrawal,
  createWithdrawalAddress,
  decodeWithdrawalRequest,
  deleteWithdrawalAddress,
  getPublicWithdrawalMethods,
  getWithdrawalFee,
  getWithdrawalMethods,
  getWithdrawalsLimits,
  getWithdrawalStatus,
  listFundingWithdrawalHolds,
  listWithdrawalAddresses,
  updateWithdrawalAddress,
  validateWithdrawalAddress,
  withdrawalMethodsInfo,
} from '@veltra/api/operations/withdrawals'
import { NumberValue } from '@veltra/framework/NumberValue'
import { checkCode } from '../accounts/security'
import type { AddressBookEntry, Transfer } from '../funding/createFunding'
import type { Method } from '../funding/methods'
import { isRecord } from '../isRecord'
import { readText } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type SignedInCall } from '../http/route'
import { Rejection } from '../Rejection'
import { readAmount } from '../trading/readTerms'
import { findMethod, selectMethods, toTransferRecord } from './deposits'

const LEAST_ADDRESS_LETTERS = 10
const SATS_IN_A_BITCOIN = 100_000_000

const toMethodRecord = ({ asset, name, network, weight, fee, minimum, id }: Method): WithdrawalMethod => ({
  id,
  name,
  asset: asset.code,
  type: asset.isFiat ? 'bank' : 'crypto',
  type_name: asset.isFiat ? 'Bank transfer' : 'Crypto',
  sort_weight: weight,
  validate: asset.isFiat
    ? { account_name: {}, account_number: {} }
    : { address: {}, ...(asset.code === 'XRP' && { tag: { optional: true } }) },
  needs_activation: false,
  min_amount: minimum,
  fee,
  fee_percentage: '0',
  fee_max: '0',
  fee_token: `fee-${id}-${fee}`,
  ...(network && { network_info: { network } }),
})

export const toWithdrawalRecord = (transfer: Transfer) => ({
  ...toTransferRecord(transfer),
  request_time: transfer.time,
  status_properties: transfer.properties,
})

type FeeTerms = { amount: string; isIncluded: boolean }

/** What is taken from the account and what arrives, by whether the amount holds the fee already. */
function splitAmount({ fee }: Method, { amount, isIncluded }: FeeTerms) {
  const total = isIncluded ? new NumberValue(amount) : new NumberValue(amount).add(fee)
  const net = total.subtract(fee)
  if (net.lte(0)) throw new Rejection('Funding:Fee amount is greater than asset amount')
  return { total: String(total), net: String(net) }
}

/** A bank account needs a number, and a coin's address has to look like one. */
function findMistake({ asset }: Method, info: Record<string, unknown>): string | undefined {
  const field = asset.isFiat ? 'account_number' : 'address'
  const isRight = asset.isFiat ? /^[\w -]{4,}$/ : new RegExp(`^[\\w:.-]{${LEAST_ADDRESS_LETTERS},}$`)
  return isRight.test(String(info[field] ?? '')) ? undefined : field
}

function readInfo(body: Record<string, unknown>): Record<string, unknown> {
  if (!isRecord(body.info)) throw invalidArgument('info')
  return body.info
}

const bookOf = ({ exchange, account }: SignedInCall) => exchange.fundingOf(account).addressBook

function findEntry(call: SignedInCall, key: string): AddressBookEntry {
  const entry = bookOf(call).find(({ id }) => id === key)
  if (!entry) throw invalidArgument('name', key)
  return entry
}

function checkNewName(call: SignedInCall, name: string): string {
  if (bookOf(call).some(({ id }) => id === name)) throw new Rejection('Funding:Duplicate withdraw key')
  return name
}

export const withdrawalRoutes = [
  signedIn(getWithdrawalMethods, call => selectMethods(call).map(toMethodRecord)),

  signedIn(getPublicWithdrawalMethods, call => selectMethods(call).map(toMethodRecord)),

  signedIn(withdrawalMethodsInfo, ({ exchange, params }) =>
    exchange.methods.filter(({ asset }) => asset.code === params.asset).map(toMethodRecord),
  ),

  signedIn(getWithdrawalsLimits, ({ account, exchange, query }) => {
    const free = exchange.tradingOf(account).available(String(query.asset))
    return { asset: query.asset, limit: { maximum: String(free.lt(0) ? 0 : free) } }
  }),

  signedIn(listFundingWithdrawalHolds, () => []),

  signedIn(getWithdrawalFee, call => {
    const { query } = call
    const method = findMethod(call, query.asset, query.method_name)
    const amount = readAmount(query, 'amount')
    const { total, net } = splitAmount(method, { amount, isIncluded: query.fee_included === 'true' })
    return {
      asset: method.asset.code,
      fee_amount: method.fee,
      total_amount: total,
      net_amount: net,
      fee_details: { fee: method.fee, fee_percentage: '0' },
    }
  }),

  signedIn(createWithdrawal, call => {
    const { account, body, exchange } = call
    checkCode(account, 'tfa_funds_withdraw', body.otp)
    const entry = findEntry(call, readText(body, 'name'))
    const method = findMethod(call, entry.asset, entry.method)
    if (body.asset !== entry.asset) throw invalidArgument('asset', body.asset)
    const amount = readAmount(body, 'amount')
    const { total, net } = splitAmount(method, { amount, isIncluded: body.fee_included === true })
    if (new NumberValue(net).lt(method.minimum)) throw new Rejection('Funding:Limit amount too small')
    if (exchange.tradingOf(account).available(entry.asset).lt(total)) {
      throw new Rejection('Funding:Limit amount too large')
    }
    const sent = exchange.fundingOf(account).send({
      kind: 'withdrawal',
      asset: entry.asset,
      method: method.name,
      network: method.network,
      amount: net,
      fee: method.fee,
      time: exchange.seconds(),
      info: entry.info.address ?? entry.id,
    })
    return { reference_id: sent.reference_id }
  }),

  signedIn(createInteracWithdrawalRequest, call => {
    const { account, body, exchange } = call
    checkCode(account, 'tfa_funds_withdraw', body.otp)
    const method = findMethod(call, body.asset, body.method)
    const { net } = splitAmount(method, { amount: readAmount(body, 'amount'), isIncluded: true })
    const sent = exchange.fundingOf(account).send({
      kind: 'withdrawal',
      asset: method.asset.code,
      method: method.name,
      amount: net,
      fee: method.fee,
      time: exchange.seconds(),
    })
    return { reference_id: sent.reference_id }
  }),

  signedIn(cancelWithdrawal, ({ account, exchange, params }) =>
    exchange.fundingOf(account).cancel(params.ref_id, exchange.seconds()),
  ),

  signedIn(getWithdrawalStatus, ({ account, exchange, query }) =>
    exchange
      .fundingOf(account)
      .transfers.filter(({ kind, asset }) => kind === 'withdrawal' && asset === (query.asset ?? asset))
      .map(toWithdrawalRecord)
      .reverse(),
  ),

  signedIn(decodeWithdrawalRequest, ({ params }) => {
    const [, encoded] = /^lnbc([\da-f]+)$/.exec(params.encoded_request) ?? []
    const amount = Buffer.from(encoded ?? '', 'hex').toString()
    if (!Number(amount)) throw new Rejection('Funding:Invalid transaction')
    return { num_satoshis: Number(new NumberValue(amount).multiply(SATS_IN_A_BITCOIN)), paid: false }
  }),

  // The address book

  signedIn(listWithdrawalAddresses, call =>
    bookOf(call).filter(
      ({ asset, method }) =>
        asset === (call.query.asset ?? asset) && method === (call.query.method ?? method),
    ),
  ),

  signedIn(validateWithdrawalAddress, call => {
    const mistake = findMistake(findMethod(call, call.body.asset, call.body.method), readInfo(call.body))
    return mistake ? { invalid: [mistake] } : {}
  }),

  signedIn(createWithdrawalAddress, call => {
    const { body } = call
    const method = findMethod(call, body.asset, body.method)
    const info = readInfo(body)
    const mistake = findMistake(method, info)
    if (mistake) throw invalidArgument(mistake, info[mistake])
    const id = checkNewName(call, readText(body, 'name'))
    const entry = { id, asset: method.asset.code, method: method.name, needs_verification: false, info }
    bookOf(call).push(entry)
    return entry
  }),

  signedIn(approveWithdrawalAddress, call => {
    findEntry(call, readText(call.body, 'name')).needs_verification = false
  }),

  signedIn(updateWithdrawalAddress, call => {
    const entry = findEntry(call, call.params.key)
    const name = readText(call.body, 'new_name')
    if (name !== entry.id) entry.id = checkNewName(call, name)
    if (call.body.info !== undefined) entry.info = readInfo(call.body)
    return entry
  }),

  signedIn(deleteWithdrawalAddress, call => {
    const book = bookOf(call)
    book.splice(book.indexOf(findEntry(call, call.params.key)), 1)
  }),
]
