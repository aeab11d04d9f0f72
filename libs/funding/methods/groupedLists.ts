import { groupBy, uniq } from 'es-toolkit/array'
import { FundingMode } from '../fundingMode'
import { getCombinedTagsArr } from './combinedTags'
import { ORDERED_RECOMMENDED_FLOWS } from './constants'
import type { Wording } from './getTexts'
import {
  FundingMethodCategory,
  FundingSDKIconType,
  FundingSDKListItemGroupingMode,
  FundingSDKListItemType,
} from './kinds'
import { getNetworkInfo, isDepositMethod } from './methodRecord'
import { COUNTRIES, METHOD_NAMES, NETWORK_NAMES } from './names'
import { TranslationEnumKeys } from './translations'
import type {
  FundingAssetInfoMap,
  FundingMethodRecord,
  FundingSDKGroupedListItems,
  FundingSDKListItem,
  FundingSDKListItemGroup,
  FundingSDKMethod,
} from './types'

type Methods = readonly FundingSDKMethod[]
type ManyMethods = readonly [FundingSDKMethod, ...FundingSDKMethod[]]

interface Surroundings {
  sdkMethods: Methods
  assetInfoMap?: FundingAssetInfoMap
  /** The chosen one. */
  network?: string
  /** Of the user. */
  country?: string
  wording: Wording
}

const hasSome = (methods: Methods): methods is ManyMethods => methods.length > 0

/** Drops what has no items. */
const toGroups = (...groups: readonly [title: string | undefined, items: readonly FundingSDKListItem[]][]) =>
  groups
    .filter(([, items]) => items.length > 0)
    .map(([groupTitle, items]): FundingSDKListItemGroup => ({ groupTitle, items }))

export const getFundingSDKListItemForSingleMethod = (sdkMethod: FundingSDKMethod): FundingSDKListItem => ({
  type: FundingSDKListItemType.SingleMethod,
  itemTitle: sdkMethod.texts.displayName,
  itemDescription: sdkMethod.texts.description,
  itemIcon: sdkMethod.icon,
  itemSupportUrl: sdkMethod.supportArticleURL,
  itemTags: sdkMethod.texts.tagsArr,
  data: { sdkMethod },
})

// Currencies

const isDirect = ({ category }: FundingSDKMethod) => category === FundingMethodCategory.direct

const getManualTransferItem = (
  sdkMethods: ManyMethods,
  { country, wording }: Surroundings,
): FundingSDKListItem => {
  const isWire = country === COUNTRIES.US || country === COUNTRIES.CA
  const isDeposit = sdkMethods[0].mode === FundingMode.Deposit
  return {
    type: FundingSDKListItemType.ManualTransferMethods,
    itemTitle: wording.t(
      isWire ? TranslationEnumKeys.METHOD_WIRE_TRANSFER : TranslationEnumKeys.METHOD_MANUAL_BANK_TRANSFER,
    ),
    itemDescription: wording.t(
      isDeposit
        ? TranslationEnumKeys.METHOD_MANUAL_BANK_TRANSFER_DESCRIPTION_DEPOSIT
        : TranslationEnumKeys.METHOD_MANUAL_BANK_TRANSFER_DESCRIPTION_WITHDRAW,
    ),
    itemIcon: { type: FundingSDKIconType.Bank },
    itemTags: getCombinedTagsArr(sdkMethods, wording),
    data: { sdkMethods },
  }
}

/** The method that most users should take, then the others with all bank transfers as one. */
const groupByRecommendation = (surroundings: Surroundings) => {
  const { sdkMethods, wording } = surroundings
  const flow = ORDERED_RECOMMENDED_FLOWS.find(key => sdkMethods.some(({ flowKey }) => flowKey === key))
  const recommended = sdkMethods.find(({ flowKey }) => flow && flowKey === flow)
  const others = sdkMethods.filter(method => isDirect(method) && method !== recommended)
  const byHand = sdkMethods.filter(method => !isDirect(method))
  const transfer = hasSome(byHand) ? [getManualTransferItem(byHand, surroundings)] : []
  const isFirst = ({ name }: FundingSDKMethod) => byHand.length > 0 && name === METHOD_NAMES.PAYPAL
  const toItems = (methods: Methods) => methods.map(getFundingSDKListItemForSingleMethod)
  return toGroups(
    [wording.t(TranslationEnumKeys.GROUP_RECOMMENDED), toItems(recommended ? [recommended] : [])],
    [
      wording.t(TranslationEnumKeys.GROUP_OTHER_METHODS),
      [...toItems(others.filter(isFirst)), ...transfer, ...toItems(others.filter(it => !isFirst(it)))],
    ],
  )
}

const CATEGORIES_BY_HAND = [
  [FundingMethodCategory.domestic, TranslationEnumKeys.GROUP_DOMESTIC],
  [FundingMethodCategory.international, TranslationEnumKeys.GROUP_INTERNATIONAL],
  [FundingMethodCategory.other, TranslationEnumKeys.GROUP_OTHER],
] as const

const groupByCategory = ({ sdkMethods, wording }: Surroundings) =>
  toGroups(
    ...CATEGORIES_BY_HAND.map(([category, title]): [string | undefined, FundingSDKListItem[]] => [
      wording.t(title),
      sdkMethods.filter(it => it.category === category).map(getFundingSDKListItemForSingleMethod),
    ]),
  )

// Coins

/** The coin that a network is known by. */
export const guessNetworkAsset = (method: FundingMethodRecord, assetInfoMap?: FundingAssetInfoMap) => {
  const typeName = isDepositMethod(method) ? method.type : method.type_name
  const names = [getNetworkInfo(method)?.network, typeName].flatMap(name => name?.toLowerCase() ?? [])
  return [...(assetInfoMap?.values() ?? [])].find(({ name }) => name && names.includes(name.toLowerCase()))
    ?.asset
}

export const getFundingSDKListItemForNetwork = (
  sdkMethods: ManyMethods,
  assetInfoMap?: FundingAssetInfoMap,
): FundingSDKListItem => {
  const [sdkMethod, ...others] = sdkMethods
  const { mode, asset, texts, models } = sdkMethod
  const network = getNetworkInfo(models.method) ?? {}
  const item = {
    itemTitle: network.network,
    itemIcon: {
      type: FundingSDKIconType.Network,
      networkName: network.network,
      networkAsset: guessNetworkAsset(models.method, assetInfoMap) ?? asset,
    },
    itemTags: [
      mode === FundingMode.Deposit ? texts.processingTime : texts.feeEquation,
      texts.minAmount,
    ].filter(tag => tag !== undefined),
  }
  return others.length > 0
    ? {
        ...item,
        type: FundingSDKListItemType.CryptoNetworkWithMultipleMethods,
        data: { sdkMethods, network },
      }
    : { ...item, type: FundingSDKListItemType.CryptoNetworkWithOneMethod, data: { sdkMethod, network } }
}

const networkOf = ({ models }: FundingSDKMethod) => getNetworkInfo(models.method)?.network

/** The asset's own network first, then Ethereum. */
const getNetworkRank = (network: string, { sdkMethods }: Surroundings) => {
  if (network === sdkMethods[0]?.models.assetInfo?.name) return 0
  return network === NETWORK_NAMES.ETHEREUM ? 1 : 2
}

const groupByNetwork = (surroundings: Surroundings) => {
  const { sdkMethods, assetInfoMap } = surroundings
  const ofNetworks = groupBy(sdkMethods, method => networkOf(method) ?? '')
  const rankOf = (network: string) => getNetworkRank(network, surroundings)
  const items = uniq(sdkMethods.flatMap(method => networkOf(method) ?? []))
    .sort()
    .sort((one, other) => rankOf(one) - rankOf(other))
    .map((network): Methods => ofNetworks[network] ?? [])
    .filter(hasSome)
    .map(methods => getFundingSDKListItemForNetwork(methods, assetInfoMap))
  return toGroups([FundingSDKListItemGroupingMode.NetworksOfAsset, items])
}

const groupOneNetwork = ({ sdkMethods, network }: Surroundings) =>
  toGroups([
    network ?? '',
    sdkMethods.filter(it => networkOf(it) === network).map(getFundingSDKListItemForSingleMethod),
  ])

const NONE: readonly FundingSDKListItemGroup[] = []

/** The methods of an asset in each way of grouping them; none where the way doesn't suit the asset. */
export const getFundingSDKGroupedListItems = (
  surroundings: Surroundings,
): Required<FundingSDKGroupedListItems> => {
  const { sdkMethods } = surroundings
  const isFiat = sdkMethods[0]?.models.assetInfo?.isFiat === true
  return {
    RecommendedVsOtherMethods: isFiat ? groupByRecommendation(surroundings) : NONE,
    ManualTransferMethods: isFiat ? groupByCategory(surroundings) : NONE,
    NetworksOfAsset: isFiat ? NONE : groupByNetwork(surroundings),
    MethodsOfNetwork: isFiat ? NONE : groupOneNetwork(surroundings),
    None: toGroups(['', sdkMethods.map(getFundingSDKListItemForSingleMethod)]),
  }
}
