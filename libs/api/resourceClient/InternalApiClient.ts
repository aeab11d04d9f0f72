// Part of the package's interface; the app's own screens send nothing through it.

import { NETWORK_REQUEST_FAILED } from '../transport'
import { InternalApiHttpClient, type ClientConfig, type RequestEvent } from './InternalApiHttpClient'
import { VWEB_VERSIONS } from './VWEB_VERSIONS'

const RESOURCE_NAMES = [
  'account',
  'audits',
  'basel',
  'bridge',
  'challenge',
  'consumerScheduler',
  'contactLists',
  'credentials',
  'csrf',
  'custody',
  'deposits',
  'devices',
  'documents',
  'domains',
  'earn',
  'email',
  'equities',
  'events',
  'exports',
  'futures',
  'instant',
  'kyc',
  'ledgers',
  'locale',
  'margin',
  'markets',
  'meta',
  'nft',
  'notifications',
  'orders',
  'otc',
  'p2P',
  'parachain',
  'portfolio',
  'positions',
  'pow',
  'preferences',
  'reports',
  'rewards',
  'session',
  'sessions',
  'slid',
  'staking',
  'thirdParty',
  'tiers',
  'token',
  'trades',
  'transfers',
  'users',
  'vip',
  'wallets',
  'web3',
  'withdrawals',
  'zendesk',
] as const

type ResourceName = (typeof RESOURCE_NAMES)[number]
type ResourceClasses = typeof import('./resources')
type Resources = { readonly [Name in ResourceName]: InstanceType<ResourceClasses[Capitalize<Name>]> }

type Method = (...args: unknown[]) => Promise<unknown>

const loadClasses = () =>
  import('./resources').catch((cause: unknown) => {
    throw new Error(NETWORK_REQUEST_FAILED, { cause })
  })

// An `await` or a log of a resource looks for them; they are no operations.
const ALIEN = new Set<string | symbol>(['then', 'toJSON'])

/** Loads its class with its first request, so that the start doesn't pay for hundreds of operations. */
const createResource = (iApiHttpClient: InternalApiHttpClient, name: ResourceName) => {
  let resource: object | undefined
  const createMethod =
    (operation: string): Method =>
    async (...args) => {
      const className = (name.charAt(0).toUpperCase() + name.slice(1)) as Capitalize<ResourceName>
      resource ??= new (await loadClasses())[className](iApiHttpClient)
      return (Reflect.get(resource, operation) as Method)(...args)
    }
  return new Proxy<Record<string, unknown>>(
    { iApiHttpClient },
    {
      get: (members, key) => {
        if (typeof key === 'symbol' || key in members || ALIEN.has(key)) return Reflect.get(members, key)
        return (members[key] = createMethod(key))
      },
    },
  )
}

const WithResources = class {
  constructor(iApiHttpClient: InternalApiHttpClient) {
    for (const name of RESOURCE_NAMES) Object.assign(this, { [name]: createResource(iApiHttpClient, name) })
  }
} as new (iApiHttpClient: InternalApiHttpClient) => Resources

/**
 * The exchange by its areas: `client.orders.createOrder(order)`, `client.account.readProfile()`.
 * All resources send through one `InternalApiHttpClient`.
 */
export class InternalApiClient extends WithResources {
  readonly VWEB_VERSIONS = VWEB_VERSIONS
  readonly iApiHttpClient: InternalApiHttpClient

  constructor(config: Partial<ClientConfig>) {
    const client = new InternalApiHttpClient(config)
    super(client)
    this.iApiHttpClient = client
  }

  getConfig() {
    return this.iApiHttpClient.getConfig()
  }

  setConfig(update: (config: ClientConfig) => ClientConfig) {
    return this.iApiHttpClient.setConfig(update)
  }

  addRequestListener(listener: (event: RequestEvent) => void) {
    this.iApiHttpClient.addRequestListener(listener)
  }

  deleteRequestListener(listener: (event: RequestEvent) => void) {
    this.iApiHttpClient.deleteRequestListener(listener)
  }
}
