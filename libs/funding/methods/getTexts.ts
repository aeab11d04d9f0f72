import { getNumberFormatter, withPercentSign } from '@veltra/app-shared/formatting/numberFormatter'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { FundingMode } from '../fundingMode'
import { ZERO } from './decimals'
import { getMethodFees } from './fees'
import { FundingMethodCategory, type FundingFlowKey } from './kinds'
import { getNetworkInfo } from './methodRecord'
import { getProcessingTimeText } from './processingTimes'
import { TranslationEnumKeys, type TranslateFn } from './translations'
import type {
  FundingAssetInfo,
  FundingLimits,
  FundingMethodConfig,
  FundingMethodRecord,
  FundingSDKTexts,
  PortableTextDocument,
  RollingLimits,
} from './types'

/** How texts are written. */
export interface Wording {
  t: TranslateFn
  /** By which numbers are written. */
  locale: string
}

const FEWEST_WITHOUT_CENTS = 10_000

/** A coin's amount is never rounded: what looks like nothing may be the least that doesn't get lost. */
export const getAssetAmountText = (
  amount: NumberValue,
  assetInfo: FundingAssetInfo | undefined,
  locale: string,
) => {
  if (!assetInfo) return ''
  const { asset, isFiat, displayDecimals, fundingDecimals } = assetInfo
  const isLarge = displayDecimals === 2 && amount.gte(FEWEST_WITHOUT_CENTS)
  const fiatDecimals = isLarge ? 0 : displayDecimals
  const maxFractions = isFiat ? fiatDecimals : Math.max(displayDecimals, fundingDecimals)
  return `${getNumberFormatter(locale, { maxFractions }).format(amount)} ${asset}`
}

/** "1 EUR + 1.50% fee" */
export const getFeeEquation = (
  method: FundingMethodRecord,
  assetInfo: FundingAssetInfo | undefined,
  { t, locale }: Wording,
) => {
  const { feeFixed, feePercentage, hasAnyFees } = getMethodFees(method)
  if (!hasAnyFees) return t(TranslationEnumKeys.FEE_NO_FEE)
  const percentage = getNumberFormatter(locale, { minFractions: 2, maxFractions: 2 }).format(feePercentage)
  const parts = [
    !feeFixed.isZero() && getAssetAmountText(feeFixed, assetInfo, locale),
    !feePercentage.isZero() && withPercentSign(percentage),
  ]
  return t(TranslationEnumKeys.FEE_EQUATION_FEE, { equation: parts.filter(Boolean).join(' + ') })
}

/** The amount that is used up first. */
export const getMinRollingText = (
  { daily, weekly, monthly, other }: RollingLimits = {},
  assetInfo: FundingAssetInfo | undefined,
  { t, locale }: Wording,
) => {
  const [tightest] = [
    { value: daily, key: TranslationEnumKeys.LIMIT_UP_TO_X_ASSET_DAILY },
    { value: weekly, key: TranslationEnumKeys.LIMIT_UP_TO_X_ASSET_WEEKLY },
    { value: monthly, key: TranslationEnumKeys.LIMIT_UP_TO_X_ASSET_MONTHLY },
    { value: other?.value, key: TranslationEnumKeys.LIMIT_UP_TO_X_ASSET },
  ]
    .flatMap(({ value, key }) => (value ? { value, key } : []))
    .sort((one, next) => Number(one.value.gt(next.value)) - Number(one.value.lt(next.value)))
  return tightest && t(tightest.key, { amount: getAssetAmountText(tightest.value, assetInfo, locale) })
}

interface Tagged {
  mode: FundingMode
  isFiat?: boolean
  category?: FundingMethodCategory
  texts: Pick<FundingSDKTexts, 'feeEquation' | 'minAmount' | 'processingTime' | 'remainingRolling'>
}

const BY_HAND: readonly (FundingMethodCategory | undefined)[] = [
  FundingMethodCategory.domestic,
  FundingMethodCategory.international,
]

export const getTagsArray = ({ mode, isFiat, category, texts }: Tagged) => {
  const { feeEquation, minAmount, processingTime, remainingRolling } = texts
  const showsMinimum = !isFiat || mode === FundingMode.Withdraw || BY_HAND.includes(category)
  return [isFiat && processingTime, feeEquation, showsMinimum ? minAmount : remainingRolling].filter(
    tag => typeof tag === 'string',
  )
}

interface Described {
  mode: FundingMode
  methodModel: FundingMethodRecord
  methodConfig: FundingMethodConfig
  assetInfo?: FundingAssetInfo
  category?: FundingMethodCategory
  flowKey?: FundingFlowKey
  calculatedLimits?: FundingLimits
  /** As the exchange writes it. */
  processingTime?: string
  /** Of the content service, which then has the say over warnings. */
  warningsPortableText?: readonly PortableTextDocument[]
}

const getDisplayName = ({ methodModel, methodConfig }: Described, translate: TranslateFn) => {
  const { displayName } = methodConfig
  const key = displayName && (TranslationEnumKeys as Record<string, string | undefined>)[displayName]
  return (key && translate(key)) || displayName || methodModel.name_display || methodModel.name
}

export const getTexts = (described: Described, wording: Wording): FundingSDKTexts => {
  const { mode, methodModel, methodConfig, assetInfo, category, flowKey } = described
  const { calculatedLimits, processingTime, warningsPortableText } = described
  const { t, locale } = wording
  const { asset, name } = methodModel
  const isFiat = assetInfo?.isFiat
  const translate = (key: string) =>
    t(key, {
      mode,
      asset,
      isFiat,
      flowKey,
      methodName: name,
      networkName: getNetworkInfo(methodModel)?.network,
    })
  const withAmount = (key: string, amount?: NumberValue) =>
    amount && t(key, { amount: getAssetAmountText(amount, assetInfo, locale) })
  const { minAmount = ZERO, maxAmount, rolling } = calculatedLimits ?? {}
  const hasMinimum = !minAmount.withDecimals(assetInfo?.fundingDecimals ?? 0, true).isZero()

  const texts = {
    displayName: getDisplayName(described, translate),
    description: translate(TranslationEnumKeys.ANY_METHOD_DESCRIPTION),
    warningsPortableText,
    warningsText: warningsPortableText
      ? undefined
      : methodConfig.warnings?.map(translate).filter(text => text !== undefined),
    acknowledgmentText: methodConfig.acknowledgment && translate(methodConfig.acknowledgment),
    feeEquation: getFeeEquation(methodModel, assetInfo, wording),
    processingTime: getProcessingTimeText(processingTime, t),
    minAmount: hasMinimum
      ? withAmount(TranslationEnumKeys.LIMIT_X_ASSET_MINIMUM, minAmount)
      : t(TranslationEnumKeys.LIMIT_NO_MINIMUM),
    maxAmount: withAmount(TranslationEnumKeys.LIMIT_UP_TO_X_ASSET, maxAmount),
    maxRolling: getMinRollingText(rolling?.max, assetInfo, wording),
    remainingRolling: getMinRollingText(rolling?.remaining, assetInfo, wording),
  }
  return { ...texts, tagsArr: getTagsArray({ mode, isFiat, category, texts }) }
}
