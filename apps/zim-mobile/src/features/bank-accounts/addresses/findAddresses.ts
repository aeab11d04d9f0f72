import { matchSorter, rankings } from 'match-sorter'
import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'

/** Finds addresses by parts of their names and networks, the best first. Letters may be missing where nothing else fits. */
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
  const found = matchSorter(addresses, text, { keys, threshold: rankings.CONTAINS })
  return found.length > 0 ? found : matchSorter(addresses, text, { keys })
}
