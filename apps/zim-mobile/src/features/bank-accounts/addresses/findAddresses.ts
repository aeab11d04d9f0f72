import { matchSorter, rankings } from 'match-sorter'
import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'

/**
 * Finds addresses by parts of their names and networks, the best first. Where none fits, the text may be of the address
 * itself, or lack letters.
 */
export const findAddresses = (
  addresses: readonly WithdrawalAddress[],
  methods: readonly WithdrawalMethod[],
  query: string,
) => {
  const text = query.trim()
  if (!text) return addresses
  const networks = new Map(
    methods.map(({ name, withdrawal_network_info }) => [name, withdrawal_network_info?.network]),
  )
  const keys = [
    ({ id }: WithdrawalAddress) => id,
    ({ method = '' }: WithdrawalAddress) => networks.get(method) ?? '',
  ]
  const named = matchSorter(addresses, text, { keys, threshold: rankings.CONTAINS })
  if (named.length > 0) return named
  const part = text.toLowerCase()
  const meant = addresses.filter(({ info }) =>
    String(info.address ?? '')
      .toLowerCase()
      .includes(part),
  )
  return meant.length > 0 ? meant : matchSorter(addresses, text, { keys })
}
