import { createHash } from 'node:crypto'
import type { DepositAddress, DepositMethod } from '@veltra/api/operations/fundingRecords'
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
import type { Method } from '../funding/methods'
import type { Transfer } from '../funding/createFunding'
import { readList, readNumber, readText } from '../http/read'
import { signedIn, type SignedInCall } from '../http/route'
import { checkCode } from '../accounts/security'
import { Rejection } from '../Rejection'
import { readAmount } from '../trading/readTerms'

const PAGE = 50

/** The method that a request names; there is none for an asset that can't travel that way. */
export function findMethod({ exchange }: Pick<SignedInCall, 'exchange'>, asset: unknown, name: unknown) {
  const method = exchange.methods.find(it => it.asset.code === asset && it.name === name)
  if (!method) throw new Rejection('Funding:No funding method')
  return method
}

/** The methods of one asset, or of one kind. */
export const selectMethods = ({ exchange, query }: Pick<SignedInCall, 'exchange' | 'query'>) =>
  exchange.methods.filter(
    ({ asset }) =>
      asset.code === (query.asset ?? asset.code) &&
      (query.asset_type === undefined || asset.isFiat === (query.asset_type === 'fiat')),
  )

const toMethodRecord = (method: Method, information: Partial<DepositAddress>[]): DepositMethod => ({
  id: method.id,
  name: method.name,
  asset: method.asset.code,
  type: method.name === 'PayPal' ? 'Payment Processor' : method.asset.isFiat ? 'bank' : 'crypto',
  direct_funding: method.name === 'PayPal',
  sort_weight: method.weight,
  limits: { asset: method.asset.code, minimum: method.minimum },
  information,
  needs_activation: false,
  ...(method.network && { deposit_network_info: { network: method.network, confirmations: 3 } }),
})

const hashOf = (reference: string) => createHash('sha256').update(reference).digest('hex')

/** What is told of money that comes and of money that leaves. */
export const toTransferRecord = ({ asset, amount, fee, method, network, status, info, ...it }: Transfer) => ({
  reference_id: it.reference_id,
  asset,
  amount,
  fee,
  method,
  status,
  info,
  onhold: false,
  // Only what travels on a blockchain is found there.
  ...(network && { network_info: { network }, transaction_id: hashOf(it.reference_id) }),
})

export const toDepositRecord = (transfer: Transfer) => ({
  ...toTransferRecord(transfer),
  created_time: transfer.time,
})

export const depositRoutes = [
  signedIn(getDepositMethods, call =>
    selectMethods(call).map(method => {
      const linked = call.exchange.linkedAccountsOf(call.account)
      const information = linked.describe(method.name, call.exchange.seconds())
      return toMethodRecord(method, information ?? call.exchange.fundingOf(call.account).addressesOf(method))
    }),
  ),

  signedIn(activateDepositRequest, call => {
    findMethod(call, call.body.asset, call.body.method)
  }),

  signedIn(getDepositsLimits, () => ({
    limit: { daily: '100000', weekly: '500000', monthly: '1000000' },
    used: { daily: '0', monthly: '0' },
  })),

  signedIn(getDepositAddresses, call =>
    call.exchange.fundingOf(call.account).addressesOf(findMethod(call, call.query.asset, call.query.method)),
  ),

  signedIn(createDepositAddress, call => {
    checkCode(call.account, 'tfa_funds_add', call.body.otp)
    const method = findMethod(call, call.body.asset, call.body.method)
    return call.exchange.fundingOf(call.account).addAddress(method)
  }),

  // Newest first.
  signedIn(listDepositStatus, ({ account, exchange, query }) => {
    const ids = readList(query, 'tx_ids')
    return exchange
      .fundingOf(account)
      .transfers.filter(({ kind, asset }) => kind === 'deposit' && asset === (query.asset ?? asset))
      .filter(({ reference_id }) => ids.length === 0 || ids.includes(reference_id))
      .map(toDepositRecord)
      .reverse()
      .slice(0, readNumber(query, 'limit', PAGE))
  }),

  signedIn(encodeDepositRequest, call => {
    const amount = readAmount(call.body, 'amount')
    findMethod(call, call.body.asset, call.body.method)
    return { deposit_request: `lnbc${Buffer.from(amount).toString('hex')}` }
  }),

  signedIn(createInteracDepositRequest, call => {
    checkCode(call.account, 'tfa_funds_add', call.body.otp)
    const method = findMethod(call, call.body.asset, readText(call.body, 'method'))
    const amount = readAmount(call.body, 'amount')
    return toDepositRecord(
      call.exchange.fundingOf(call.account).receive(method, amount, call.exchange.seconds()),
    )
  }),
]
