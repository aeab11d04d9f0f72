import type { Method } from '../funding/methods'
import type { Transfer } from '../funding/createFunding'
import { readList, readNumber, readText } from '../http/read'
import { guarded, signedIn, type SignedInCall } from '../http/route'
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

const toMethodRecord = (method: Method, information: object[]) => ({
  id: method.id,
  name: method.name,
  asset: method.asset.code,
  type: method.name === 'PayPal' ? 'Payment Processor' : method.asset.isFiat ? 'bank' : 'crypto',
  direct_funding: method.name === 'PayPal',
  sort_weight: method.weight,
  limits: { asset: method.asset.code, minimum: method.minimum, maximum: null },
  information,
  needs_activation: false,
  ...(method.network && { deposit_network_info: { network: method.network, confirmations: 3 } }),
})

export const toStatusRecord = ({ kind, time, properties, network, ...transfer }: Transfer) => ({
  ...transfer,
  transaction_id: transfer.reference_id,
  onhold: false,
  ...(network && { network_info: { network } }),
  ...(kind === 'deposit' ? { created_time: time } : { request_time: time, status_properties: properties }),
})

const deposit = guarded('deposit')

export const depositRoutes = [
  signedIn.get('/deposits/methods', call =>
    selectMethods(call).map(method => {
      const linked = call.exchange.linkedAccountsOf(call.account)
      const information = linked.describe(method.name, call.exchange.seconds())
      return toMethodRecord(method, information ?? call.exchange.fundingOf(call.account).addressesOf(method))
    }),
  ),

  deposit.post('/deposits/activate', call => {
    findMethod(call, call.body.asset, call.body.method)
  }),

  signedIn.get('/deposits/limits', () => ({
    limit: { daily: '100000', weekly: '500000', monthly: '1000000' },
    used: { daily: '0', monthly: '0' },
  })),

  signedIn.get('/deposits/addresses', call =>
    call.exchange.fundingOf(call.account).addressesOf(findMethod(call, call.query.asset, call.query.method)),
  ),

  deposit.post('/deposits/addresses', call => {
    checkCode(call.account, 'tfa_funds_add', call.body.otp)
    const method = findMethod(call, call.body.asset, call.body.method)
    return call.exchange.fundingOf(call.account).addAddress(method)
  }),

  // Newest first.
  signedIn.get('/deposits/statuses', ({ account, exchange, query }) => {
    const ids = readList(query, 'tx_ids')
    return exchange
      .fundingOf(account)
      .transfers.filter(({ kind, asset }) => kind === 'deposit' && asset === (query.asset ?? asset))
      .filter(({ reference_id }) => ids.length === 0 || ids.includes(reference_id))
      .map(toStatusRecord)
      .reverse()
      .slice(0, readNumber(query, 'limit', PAGE))
  }),

  deposit.post('/deposits/encode', call => {
    const amount = readAmount(call.body, 'amount')
    findMethod(call, call.body.asset, call.body.method)
    return { deposit_request: `lnbc${Buffer.from(amount).toString('hex')}` }
  }),

  deposit.post('/deposits/interac/request', call => {
    checkCode(call.account, 'tfa_funds_add', call.body.otp)
    const method = findMethod(call, call.body.asset, readText(call.body, 'method'))
    const amount = readAmount(call.body, 'amount')
    return toStatusRecord(
      call.exchange.fundingOf(call.account).receive(method, amount, call.exchange.seconds()),
    )
  }),
]
