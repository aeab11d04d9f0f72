import Fuse from 'fuse.js'
import { union } from 'es-toolkit/array'
import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'

/** About one wrong letter in five. */
const TOLERANCE = 0.2

/** Finds addresses by their names and networks, the best first, then those of which the text is a part. */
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
  const index = new Fuse(addresses, {
    keys: ['id', { name: 'network', getFn: ({ method = '' }) => networks.get(method) ?? '' }],
    threshold: TOLERANCE,
    ignoreLocation: true,
  })
  const part = text.toLowerCase()
  const meant = addresses.filter(({ info }) =>
    String(info.address ?? '')
      .toLowerCase()
      .includes(part),
  )
  return union(
    index.search(text).map(({ item }) => item),
    meant,
  )
}
