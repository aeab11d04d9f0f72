import type { AddressInfo } from '@veltra/api/operations/fundingRecords'
import { findMistake } from './createAddresses'
import type { Method } from './methods'

export const isOrchestrated = ({ bank }: Method) => bank?.isOrchestrated === true

/** The methods that a bank account serves, by the details that the user has given. They belong to one currency. */
export function findServed(methods: Method[], info: AddressInfo): Method[] {
  const served = methods.filter(method => isOrchestrated(method) && findMistake(method, info) === undefined)
  return served.filter(({ asset }) => asset === served[0]?.asset)
}
