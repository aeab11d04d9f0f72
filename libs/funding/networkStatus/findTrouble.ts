import type { StatusComponent } from './StatusService'

const OPERATIONAL = 'operational'
/** Staking has components of its own. */
const OF_STAKING = /o(?:n|ff)-chain/i

/** The status page may name a network by the standard of its tokens. */
const STANDARDS: Readonly<Record<string, string | undefined>> = { Ethereum: 'erc-20', Tron: 'trc-20' }

interface Deposit {
  /** The common name: "BTC". */
  asset: string
  /** The network that the user has chosen. */
  network?: string
  /** There is no other, so every entry of the asset is about it, whatever it calls the network. */
  isOnlyNetwork?: boolean
}

/** The trouble of an asset on its network, such as "major_outage". An entry that names no network is for all of them. */
export const findTrouble = (
  components: readonly StatusComponent[],
  { asset, network = '', isOnlyNetwork }: Deposit,
): string | undefined => {
  const names = [network.toLowerCase(), STANDARDS[network]].filter(name => !!name) as string[]
  const ofAsset = components.flatMap(({ name, status }) => {
    const [before, after] = name.split(`(${asset})`)
    return after === undefined || OF_STAKING.test(before + after)
      ? []
      : { place: after.trim().toLowerCase(), status }
  })
  const status = (
    ofAsset.find(({ place }) => names.some(name => place.includes(name))) ??
    ofAsset.find(({ place }) => place === '' || isOnlyNetwork)
  )?.status
  return status === OPERATIONAL ? undefined : status
}
