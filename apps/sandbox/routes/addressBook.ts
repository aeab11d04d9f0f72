import type { AddressInfo } from '@veltra/api/operations/fundingRecords'
import {
  approveWithdrawalAddress,
  createWithdrawalAddress,
  deleteWithdrawalAddress,
  listWithdrawalAddresses,
  updateWithdrawalAddress,
  validateWithdrawalAddress,
} from '@veltra/api/operations/withdrawals'
import { findMistake, type AddressBookEntry } from '../funding/createAddresses'
import { checkInvoice, isLightning } from '../funding/invoices'
import type { Method } from '../funding/methods'
import { findServed, isOrchestrated } from '../funding/orchestration'
import { readText } from '../http/read'
import { invalidArgument, refusal } from '../http/Refusal'
import { signedIn, type SignedInCall } from '../http/route'
import { isRecord } from '../isRecord'
import { Rejection } from '../Rejection'
import { findMethod, readAsset } from './deposits'

function readInfo(body: Record<string, unknown>): AddressInfo {
  if (!isRecord(body.info)) throw invalidArgument('info')
  return body.info
}

const addressesOf = ({ exchange, account }: SignedInCall) => exchange.fundingOf(account).addresses

export function findEntry(call: SignedInCall, key: string): AddressBookEntry {
  const entry = addressesOf(call).find(key)
  if (!entry) throw invalidArgument('name', key)
  return entry
}

function checkInfo(method: Method, info: AddressInfo): void {
  const field = findMistake(method, info)
  if (!field) return
  throw refusal(400, 'General:Invalid arguments', { field, value: info[field], msg: 'Check this field.' })
}

/** An address that the exchange chooses the method for names none itself, but may have been made for one. */
function readNewEntry(call: SignedInCall): AddressBookEntry {
  const { body, exchange } = call as SignedInCall & { body: Record<string, unknown> }
  const info = readInfo(body)
  const common = { id: readText(body, 'name'), needs_verification: false, info }
  const method =
    body.withdrawal_orchestration === true ? undefined : findMethod(call, body.asset, body.method)
  if (method) checkInfo(method, info)
  if (method && isLightning(method)) checkInvoice(method, info.address, exchange.seconds())
  if (method && !isOrchestrated(method)) return { ...common, asset: method.asset.code, method: method.name }
  const served = findServed(
    exchange.methods.filter(({ asset }) => asset === (method?.asset ?? asset)),
    info,
  )
  const [first] = served
  if (!first) throw invalidArgument('info')
  const methods = served.map(({ name }) => name)
  return { ...common, asset: first.asset.code, methods, withdrawal_orchestration: true }
}

const isAskedAbout = (method: Method) =>
  method.network ? !isLightning(method) : method.bank?.asksByMail === true

/** Coins can't be called back, so the user says by mail that the address is theirs. An invoice names its payer. */
function askIfNeeded(call: SignedInCall, entry: AddressBookEntry): void {
  const method = call.exchange.methods.find(
    ({ name, asset }) => name === entry.method && asset.code === entry.asset,
  )
  if (!method || !isAskedAbout(method)) return
  call.exchange.fundingOf(call.account).askAboutAddress(entry)
  throw new Rejection('Funding:Verification needed')
}

/** Where the user's withdrawals may go. */
export const addressBookRoutes = [
  signedIn(listWithdrawalAddresses, call => {
    const { query } = call
    const isWithOrchestration = query.withdrawal_orchestration === 'true'
    return addressesOf(call).book.filter(
      ({ asset, method, withdrawal_orchestration: isOfOrchestration }) =>
        asset === (readAsset(query.asset) ?? asset) &&
        method === (query.method ?? method) &&
        (isWithOrchestration || !isOfOrchestration),
    )
  }),

  signedIn(validateWithdrawalAddress, call => {
    const info = readInfo(call.body)
    // What some coins call a memo is asked about as a tag, too.
    const mistake = findMistake(findMethod(call, call.body.asset, call.body.method), {
      memo: info.tag,
      ...info,
    })
    return mistake ? { invalid: [mistake] } : {}
  }),

  signedIn(createWithdrawalAddress, call => {
    const entry = addressesOf(call).add(readNewEntry(call))
    askIfNeeded(call, entry)
    return entry
  }),

  signedIn(approveWithdrawalAddress, call => {
    findEntry(call, readText(call.body, 'name')).needs_verification = false
  }),

  signedIn(updateWithdrawalAddress, call => {
    const entry = findEntry(call, call.params.key)
    const hasNewDetails = call.body.info !== undefined
    const info = hasNewDetails ? readInfo(call.body) : entry.info
    if (hasNewDetails && entry.method) checkInfo(findMethod(call, entry.asset, entry.method), info)
    addressesOf(call).change(entry, readText(call.body, 'new_name'), info)
    if (hasNewDetails) askIfNeeded(call, entry)
    return entry
  }),

  signedIn(deleteWithdrawalAddress, call => addressesOf(call).remove(findEntry(call, call.params.key))),
]
