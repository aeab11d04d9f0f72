import type { StatusComponent } from './StatusService'

const OPERATIONAL = 'operational'
/** Staking has components of its own. */
const OF_STAKING = /o(?:n|ff)-chain/i

interface Network {
  /** The common name: "BTC". */
  asset: string
  /** Without one, the asset's first component decides. */
  name?: string
}

/** The trouble of an asset's network, such as "major_outage". */
export const findTrouble = (components: readonly StatusComponent[], { asset, name }: Network) => {
  const network = name?.toLowerCase().replace('trc20', 'trc-20') ?? ''
  const status = components.find(
    component =>
      component.name.includes(`(${asset})`) &&
      !OF_STAKING.test(component.name) &&
      component.name.toLowerCase().includes(network),
  )?.status
  return status === OPERATIONAL ? undefined : status
}
