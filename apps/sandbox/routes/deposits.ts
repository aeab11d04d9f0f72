import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import {
  activateDepositRequest,
  createDepositAddress,
  createInteracDepositRequest,
  encodeDepositRequest,
  getDepositAddresses,
  getDepositMethods,
  getDepositsLimits,
  listDepositStatus,
} from '@veltra/api/operations/deposits'
import { checkCode } from '../accounts/security'
import { MOST_ADDRESSES } from '../funding/createAddresses'
import { checkBounds } from '../funding/createFunding'
import type { Method } from '../funding/methods'
import type { Transfer } from '../funding/transfer'
import { readList, readNumber, readText } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type SignedInCall } from '../http/route'
import { Rejection } from '../Rejection'
import { readAmount } from '../trading/readTerms'

const PAGE = 50

/** Clients name assets by the exchange's codes or as people do. */
export const readAsset = (asset: unknown) => (asset ? getInverseCommonAssetName(String(asset)) : undefined)

/** The method that a request names; there is none for an asset that can't travel that way. */
export function findMethod({ exchange }: Pick<SignedInCall, 'exchange'>, asset: unknown, name: unknown) {
  const method = exchange.methods.find(it => it.asset.code === readAsset(asset) && it.name === name)
  if (!method) throw new Rejection('Funding:No funding method')
  return method
}

export function findAsset({ exchange }: Pick<SignedInCall, 'exchange'>, code: unknown) {
  const asset = exchange.market.assets.find(it => it.code === readAsset(code))
  if (!asset) throw invalidArgument('asset', code)
  return asset
}

/** The methods of one asset, or of one kind. */
export const selectMethods = ({ exchange, query }: Pick<SignedInCall, 'exchange' | 'query'>) =>
  exchange.methods.filter(
    ({ asset }) =>
      asset.code === (readAsset(query.asset) ?? asset.code) &&
      (query.asset_type === undefined || asset.isFiat === (query.asset_type === 'fiat')),
  )

/** Tokens on Ethereum are told apart from its own coin. */
const typeOf = ({ name, asset, isToken, network }: Method) => {
  if (name === 'PayPal') return { type: 'Payment Processor', type_id: '9' }
  if (asset.isFiat) return { type: 'Bank', type_id: '3' }
  return isToken && network?.name === 'Ethereum'
    ? { type: 'Ether Contract', type_id: '2' }
    : { type: 'Crypto', type_id: '1' }
}

export const toNetworkInfo = ({ network }: Method) =>
  network && {
    network: network.name,
    confirmations: network.confirmations,
    confirmation_time: network.minutes,
  }

function toMethodRecord({ account, exchange }: SignedInCall, method: Method): DepositMethod {
  const { addresses, movedToday } = exchange.fundingOf(account)
  const now = exchange.seconds()
  const linked = exchange
    .linkedAccountsOf(account)
    .describe(method.name, now, movedToday('deposit', method.name, now))
  const { minimum, maximum, percentage = '0' } = method.deposits ?? {}
  return {
    id: method.id,
    name: method.name,
    asset: method.asset.code,
    ...typeOf(method),
    direct_funding: method.name === 'PayPal',
    sort_weight: method.weight,
    limits: { asset: method.asset.code, minimum, maximum },
    fee: '0',
    fee_percentage: percentage,
    fee_max: '0',
    information: linked ?? addresses.informationOf(method),
    needs_activation: !addresses.isOpen(method),
    ...(method.network && {
      deposit_network_info: toNetworkInfo(method),
      max_funding_ids: MOST_ADDRESSES,
    }),
  }
}

/** What is told of money that comes and of money that leaves. */
export const toTransferRecord = (
  { exchange, request }: Pick<SignedInCall, 'exchange' | 'request'>,
  { reference_id, hash = reference_id, asset, amount, fee, method, network, status, info }: Transfer,
) => ({
  reference_id,
  // Nothing has gone out before the user has answered the mail.
  transaction_id: status === 'Initial' ? undefined : hash,
  asset,
  amount,
  fee,
  method: exchange.methods.some(it => it.name === method) ? method : '',
  status,
  info,
  onhold: false,
  ...(network && {
    network_info: { network, explorer: `${request.protocol}://${request.host}/sandbox/transactions/` },
  }),
})

export const toDepositRecord = (call: Pick<SignedInCall, 'exchange' | 'request'>, transfer: Transfer) => ({
  ...toTransferRecord(call, transfer),
  created_time: Math.floor(transfer.time),
})

export const depositRoutes = [
  signedIn(getDepositMethods, call =>
    selectMethods(call)
      .filter(({ deposits, bank }) => deposits && (bank?.isFor?.(call.account.country) ?? true))
      .map(method => toMethodRecord(call, method)),
  ),

  signedIn(activateDepositRequest, call => {
    call.exchange.fundingOf(call.account).addresses.open(findMethod(call, call.body.asset, call.body.method))
  }),

  signedIn(getDepositsLimits, call => {
    const { exchange, account, query } = call
    const { limits } = exchange
      .fundingOf(account)
      .limitsOf('deposit', findAsset(call, query.asset), exchange.seconds())
    // The largest number that there is stands for none.
    return { ...limits, limit: { ...limits.limit, maximum: '99999999.99999999' } }
  }),

  // Of a coin one record an address, of a bank one with the account.
  signedIn(getDepositAddresses, call => {
    const method = findMethod(call, call.query.asset, call.query.method)
    const information = call.exchange.fundingOf(call.account).addresses.informationOf(method)
    const common = { asset: method.asset.code, method: method.name }
    if (!method.bank) return information.map(it => ({ ...common, ...it, address: String(it.address) }))
    return information.length > 0 ? [{ ...common, information }] : []
  }),

  signedIn(createDepositAddress, call => {
    checkCode(call.account, 'tfa_funds_add', call.body.otp)
    const method = findMethod(call, call.body.asset, call.body.method)
    if (method.bank) throw new Rejection('Funding:No funding method')
    return call.exchange.fundingOf(call.account).addresses.addAddress(method)
  }),

  // Newest first.
  signedIn(listDepositStatus, call => {
    const { account, exchange, query } = call
    const ids = readList(query, 'tx_ids')
    return exchange
      .fundingOf(account)
      .transfers.filter(
        ({ kind, asset }) => kind === 'deposit' && asset === (readAsset(query.asset) ?? asset),
      )
      .filter(({ reference_id }) => ids.length === 0 || ids.includes(reference_id))
      .map(transfer => toDepositRecord(call, transfer))
      .reverse()
      .slice(0, readNumber(query, 'limit', PAGE))
  }),

  signedIn(encodeDepositRequest, call => {
    const amount = readAmount(call.body, 'amount')
    checkBounds(amount, findMethod(call, call.body.asset, call.body.method).deposits)
    const invoice = `${amount} ${Math.floor(call.exchange.seconds())}`
    return { deposit_request: `lnbc${Buffer.from(invoice).toString('hex')}` }
  }),

  signedIn(createInteracDepositRequest, call => {
    checkCode(call.account, 'tfa_funds_add', call.body.otp)
    const method = findMethod(call, call.body.asset, readText(call.body, 'method'))
    const amount = readAmount(call.body, 'amount')
    return toDepositRecord(
      call,
      call.exchange.fundingOf(call.account).fetch(method, amount, call.exchange.seconds()),
    )
  }),
]
