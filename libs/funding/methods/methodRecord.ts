import { groupBy, uniq } from 'es-toolkit/array'
import { getCommonAssetName, legacyToModernAssetId } from '@veltra/api/assetNames'
import type { DepositMethod, NetworkInfo, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { FundingMode } from '../fundingMode'
import { BITCOIN_LIGHTNING_METHOD, PLAID_US_METHOD_NAME } from '../methodNames'
import { FundingFlowKey } from './kinds'
import { METHOD_NAMES, METHOD_NAMES_REGEXES, METHOD_TYPE_NAMES, NETWORK_NAMES } from './names'
import type {
  FundingMethodConfig,
  FundingMethodRecord,
  FundingMethodsConfig,
  FundingSDKMethod,
} from './types'

/** The common name of an asset, whichever code the exchange has sent: "BTC" for "XXBT" and "XBT". */
export const legacyToModernAsset = (asset: string) => getCommonAssetName(legacyToModernAssetId(asset))

const MARKS_OF_WITHDRAWALS = ['type_name', 'validate', 'withdrawal_network_info', 'min_amount', 'max_amount']

export const isDepositMethod = (method: FundingMethodRecord): method is DepositMethod =>
  !MARKS_OF_WITHDRAWALS.some(mark => mark in method)

export const isDepositSDKMethod = ({ mode }: Pick<FundingSDKMethod, 'mode'>) => mode === FundingMode.Deposit

export const getNetworkInfo = (method: FundingMethodRecord): NetworkInfo | undefined =>
  (method as DepositMethod).deposit_network_info ?? (method as WithdrawalMethod).withdrawal_network_info

/** The exchange chooses itself how the money of such a method gets to the bank. */
export const isWithdrawalOrchestrationMethod = (method: FundingMethodRecord) =>
  !isDepositMethod(method) && (method.type === '34' || method.type_name === 'Withdrawal Orchestration')

interface MethodName {
  mode: FundingMode
  /** In either code. */
  asset: string
  method: string
}

const NO_CONFIG: FundingMethodConfig = {}

export const getMethodConfig = (
  config: FundingMethodsConfig | undefined,
  { mode, asset, method }: MethodName,
): FundingMethodConfig => config?.[mode]?.[legacyToModernAsset(asset)]?.[method] ?? NO_CONFIG

const FLOWS_OF_NAMES: readonly [RegExp, Partial<Record<FundingMode, FundingFlowKey>>][] = [
  [
    new RegExp(`^${BITCOIN_LIGHTNING_METHOD}$`),
    {
      deposit: FundingFlowKey.BitcoinLightningDeposit,
      withdraw: FundingFlowKey.BitcoinLightningWithdrawal,
    },
  ],
  [
    new RegExp(`^${PLAID_US_METHOD_NAME}`),
    { deposit: FundingFlowKey.PlaidUSDeposit, withdraw: FundingFlowKey.PlaidUSWithdrawal },
  ],
  [METHOD_NAMES_REGEXES.PLAID, { deposit: FundingFlowKey.PlaidEUDeposit }],
  [METHOD_NAMES_REGEXES.PAYPAL, { deposit: FundingFlowKey.PayPalDeposit }],
  [
    METHOD_NAMES_REGEXES.INTERAC_E_TRANSFER,
    {
      deposit: FundingFlowKey.InteracETransferDeposit,
      withdraw: FundingFlowKey.InteracETransferWithdrawal,
    },
  ],
  [METHOD_NAMES_REGEXES.ETANA_CUSTODY, { deposit: FundingFlowKey.EtanaCustodyDeposit }],
]

interface Flow {
  mode: FundingMode
  /** Absent: not known yet. */
  isFiat?: boolean
  methodModel: Pick<FundingMethodRecord, 'name'>
}

export const getFlowKey = ({ mode, isFiat, methodModel }: Flow): FundingFlowKey | undefined => {
  const special = FLOWS_OF_NAMES.find(([name]) => name.test(methodModel.name))
  if (special) return special[1][mode]
  if (mode === FundingMode.Withdraw || isFiat === undefined) return undefined
  return isFiat ? FundingFlowKey.StandardFiatDeposit : FundingFlowKey.StandardCryptoDeposit
}

const FLOWS_WITH_ADDRESSES: readonly (FundingFlowKey | undefined)[] = [
  FundingFlowKey.StandardCryptoDeposit,
  FundingFlowKey.StandardFiatDeposit,
]

/** Whether the exchange has an address or an account to which the user sends. */
export const getShouldFetchAddresses = ({ mode, flowKey }: Pick<FundingSDKMethod, 'mode' | 'flowKey'>) =>
  mode === FundingMode.Deposit && FLOWS_WITH_ADDRESSES.includes(flowKey)

/** The standard of the tokens that an address takes. */
export const getNetworkAddressType = (method: FundingMethodRecord) => {
  const typeName = isDepositMethod(method) ? method.type : method.type_name
  switch (getNetworkInfo(method)?.network) {
    case NETWORK_NAMES.ETHEREUM:
      return typeName === METHOD_TYPE_NAMES.ETHER_CONTRACT ? 'ERC-20' : undefined
    case NETWORK_NAMES.TRON:
      return method.name === METHOD_NAMES.TRON ? undefined : 'TRC-20'
    case NETWORK_NAMES.SOLANA:
      return 'SPL'
    default:
      return undefined
  }
}

/** The best first, as the exchange weighs them. */
export const sortFnForMethods = (one: FundingMethodRecord, other: FundingMethodRecord) =>
  (other.sort_weight ?? 0) - (one.sort_weight ?? 0)

export interface FundingSDKAsset {
  /** The common name. */
  asset: string
  methodNames: ReadonlySet<string>
  networkNames: ReadonlySet<string>
  hasManyNetworks: boolean
  hasOneNetworkMultipleMethods: boolean
}

/** Holds every asset that has a method. */
export const getFundingSDKAssetsMap = (methods: readonly FundingMethodRecord[]) => {
  const ofAssets = Object.entries(groupBy(methods, ({ asset }) => asset))
  const describe = ([asset, records]: [string, FundingMethodRecord[]]): [string, FundingSDKAsset] => {
    const networkNames = new Set(records.flatMap(record => getNetworkInfo(record)?.network ?? []))
    const methodNames = new Set(records.map(({ name }) => name))
    const hasOneNetworkMultipleMethods = networkNames.size === 1 && methodNames.size > 1
    const hasManyNetworks = networkNames.size > 1
    return [asset, { asset, methodNames, networkNames, hasManyNetworks, hasOneNetworkMultipleMethods }]
  }
  return new Map(ofAssets.map(describe))
}

interface MethodCriteria {
  asset?: string
  network?: string
  name_display?: string
}

export const filterMethodsBy = <Method extends FundingMethodRecord>(
  methods: readonly Method[],
  { asset, network, name_display }: MethodCriteria,
) =>
  methods.filter(
    method =>
      (!asset || method.asset === asset) &&
      (!network || getNetworkInfo(method)?.network === network) &&
      (!name_display || method.name_display === name_display),
  )

export const getNetworkNamesBy = (methods: readonly FundingMethodRecord[], { asset }: { asset: string }) =>
  uniq(filterMethodsBy(methods, { asset }).flatMap(method => getNetworkInfo(method)?.network ?? []))
