import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type {
  AccountLimits,
  DepositMethod,
  NetworkInfo,
  WithdrawalMethod,
} from '@veltra/api/operations/fundingRecords'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { FundingMode } from '../fundingMode'
import type {
  FeesCalculationMode,
  FundingAmountType,
  FundingFlowKey,
  FundingMethodCategory,
  FundingSDKIconType,
  FundingSDKListItemGroupingMode,
  FundingSDKListItemType,
} from './kinds'

/** A method as the exchange sends it, but with the common name of its asset: "BTC". */
export type FundingMethodRecord = DepositMethod | WithdrawalMethod

/** What the remote configuration says of a method. */
export interface FundingMethodConfig {
  /** The method isn't offered. */
  disabled?: boolean
  displayName?: string
  /** Each a `NetworkWarning`, or the key of a text. */
  warnings?: readonly string[]
  acknowledgment?: string
  supportArticleID?: string
  processingTime?: string
  /** The second part of an address is a tag, not a memo. */
  addressHasTag?: boolean
}
/** By mode, asset and name of the method. */
export type FundingMethodsConfig = Partial<
  Record<FundingMode, Record<string, Record<string, FundingMethodConfig | undefined> | undefined>>
>

export interface FundingAssetInfo {
  /** The common name. */
  asset: string
  name?: string
  symbol?: string
  isFiat: boolean
  displayDecimals: number
  fundingDecimals: number
}
export type FundingAssetInfoMap = ReadonlyMap<string, FundingAssetInfo>

/** How a Plaid payment travels in Europe. */
export const PlaidSchema = { Regular: 'regular', Instant: 'instant' } as const
export type PlaidSchema = (typeof PlaidSchema)[keyof typeof PlaidSchema]

/** What the user has chosen so far. */
export interface FundingChoice {
  mode?: FundingMode
  /** The common name: "BTC". */
  asset?: string
  network?: string
  method?: string
  /** As it was typed: a decimal text. */
  inputAmount?: string
  plaidSchema?: PlaidSchema
}

// Fees and limits

/** The rates of a method. */
export interface FundingMethodFees {
  feeFixed: NumberValue
  /** 1.5 is 1.5 %. */
  feePercentage: NumberValue
  /** Absent: no cap. */
  feeMax?: NumberValue
  hasAnyFees: boolean
}

export interface FundingFees {
  inputAmount: NumberValue
  feeAmount: NumberValue
  /** Leaves the account, or is paid in. */
  totalAmount: NumberValue
  /** Arrives. */
  netAmount: NumberValue
  /** Two amounts that make up the fee. */
  feeDetails: { fee: NumberValue; feePercentage: NumberValue }
  /** Pins the fee until the withdrawal is sent. */
  feeToken?: string
  /** The method has changed since it was loaded: load it again before the fee counts. */
  feeTokenExpired?: boolean
  calculationMode: FeesCalculationMode
}

export interface RollingLimits {
  daily?: NumberValue
  weekly?: NumberValue
  monthly?: NumberValue
  lifetime?: NumberValue
  /** Of a period that is none of these. */
  other?: { value: NumberValue; periodHours: number }
}

export interface FundingLimits {
  minAmount?: NumberValue
  maxAmount?: NumberValue
  /** What bounds the maximum; always with the fee included. */
  maxAmountDetails?: {
    maxAmountFromLimits?: NumberValue
    maxAmountFromMethod?: NumberValue
    remainingFromRolling?: NumberValue
  }
  rolling: {
    max?: RollingLimits
    /** What is left of it now. */
    remaining?: RollingLimits
  }
  /** A higher verification would lift what binds now. */
  isVerificationSuggested: boolean
  /** What all these amounts mean. */
  type: FundingAmountType
}

// What people see

export interface FundingSDKIcon {
  type: FundingSDKIconType
  /** Of a network. */
  networkName?: string
  networkAsset?: string
}

/** Rich text of the content service, in the published Portable Text format. */
export type PortableTextDocument = readonly { _type: string; [detail: string]: unknown }[]

/** What the content service warns of. A list that is absent or empty leaves nothing out. */
export interface CMSNetworkWarning {
  mode: FundingMode
  assets?: readonly string[]
  networks?: readonly string[]
  countries?: readonly string[]
  platforms?: readonly string[]
  text: PortableTextDocument
}

export interface FundingSDKTexts {
  displayName: string
  description?: string
  warningsText?: readonly string[]
  warningsPortableText?: readonly PortableTextDocument[]
  acknowledgmentText?: string
  feeEquation?: string
  minAmount?: string
  maxAmount?: string
  maxRolling?: string
  remainingRolling?: string
  processingTime?: string
  /** Short facts, the most telling first. */
  tagsArr: readonly string[]
}

/** Something that may still be on its way, or have failed to come. `data` stays when it is loaded again. */
export interface OnDemandValue<Data> {
  data?: Data
  isLoading: boolean
  error?: unknown
}

/** A way in or out for an asset, with all that follows from what the exchange says of it. */
export interface FundingSDKMethod {
  mode: FundingMode
  /** The common name: "BTC". */
  asset: string
  /** How requests name it. */
  name: string
  flowKey?: FundingFlowKey
  config: FundingMethodConfig
  /** Absent `data`: nothing is known of the asset. */
  calculatedLimits: OnDemandValue<FundingLimits>
  /** For the amount that the user has typed. Only the selected method has them. */
  calculatedFees?: OnDemandValue<FundingFees>
  fees: FundingMethodFees
  category?: FundingMethodCategory
  /** Such as "1BDay-3BDay"; `texts` has it in words. */
  processingTime?: string
  supportArticleURL?: string
  /** What the amounts of its limits and fees mean, and the amount that the user types. */
  inputAmountType: FundingAmountType
  texts: FundingSDKTexts
  icon?: FundingSDKIcon
  /** Absent for currencies. */
  crypto?: { networkName?: string; requiredConfirmations?: number }
  /** Only the selected method has it. */
  flowSpecificInfo?: FlowSpecificInfo
  models: {
    method: FundingMethodRecord
    assetInfo?: FundingAssetInfo
    accountSettings?: AccountSettings
    limits?: AccountLimits
  }
}

/** A bank that the user has linked. */
export interface PlaidUSBankInfo {
  institution_id: string
  accounts: readonly { account_name?: string; [detail: string]: unknown }[]
  [detail: string]: unknown
}

/** What only the screens of one flow need. A method has the entry of its own flow, if that has one. */
export interface FlowSpecificInfo {
  StandardCryptoDeposit?: { addressesLimit?: number; canGenerateNewAddress: boolean }
  StandardFiatDeposit?: { isSepa: boolean; isFps: boolean; isTarget2: boolean }
  PayPalDeposit?: { accounts: readonly unknown[]; isMaxAccountLimitsReached: boolean }
  PlaidUSDeposit?: { banksFullInfo: readonly PlaidUSBankInfo[]; isMaxAccountLimitsReached: boolean }
  EtanaCustodyDeposit?: { goToEtanaURL: string; goToEtanaReflinkURL: string }
}

// Lists of methods

interface ListItem<Type extends FundingSDKListItemType, Data> {
  type: Type
  itemTitle?: string
  itemDescription?: string
  itemIcon?: FundingSDKIcon
  itemSupportUrl?: string
  itemTags: readonly string[]
  data: Data
}
type OneMethod = { sdkMethod: FundingSDKMethod }
type ManyMethods = { sdkMethods: readonly FundingSDKMethod[] }
type OnNetwork = { network: NetworkInfo }

export type FundingSDKListItem =
  | ListItem<'SingleMethod', OneMethod>
  | ListItem<'CryptoNetworkWithOneMethod', OneMethod & OnNetwork>
  | ListItem<'CryptoNetworkWithMultipleMethods', ManyMethods & OnNetwork>
  | ListItem<'ManualTransferMethods', ManyMethods>

/** Never without items. */
export interface FundingSDKListItemGroup {
  groupTitle?: string
  items: readonly FundingSDKListItem[]
}
export type FundingSDKGroupedListItems = Partial<
  Record<FundingSDKListItemGroupingMode, readonly FundingSDKListItemGroup[]>
>
