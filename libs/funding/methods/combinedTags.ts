import { getNumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { largest, smallest, ZERO } from './decimals'
import { getMinRollingText, getTagsArray, type Wording } from './getTexts'
import { getCombinedProcessingTimeText } from './processingTimes'
import { TranslationEnumKeys } from './translations'
import type { FundingSDKMethod, RollingLimits } from './types'

type Methods = readonly [FundingSDKMethod, ...FundingSDKMethod[]]

/** "1-15 EUR fee" */
export const getCombinedFeeEquation = (methods: Methods, { t, locale }: Wording) => {
  const [{ asset, texts }, ...others] = methods
  if (others.length === 0) return texts.feeEquation
  const fees = methods.map(method => method.fees.feeFixed)
  const { format } = getNumberFormatter(locale, { maxFractions: 8 })
  const range = [smallest(...fees), largest(...fees)].map((fee = ZERO) => format(fee))
  return t(TranslationEnumKeys.FEE_EQUATION_FEE, { equation: `${range.join('-')} ${asset}` })
}

/** One method without a limit is enough to have none. */
const getTightest = (values: readonly (NumberValue | undefined)[]) =>
  values.includes(undefined) ? undefined : smallest(...values)

const combineRemaining = (methods: Methods): RollingLimits => {
  const remaining = methods.map(method => method.calculatedLimits.data?.rolling.remaining)
  const others = remaining.map(it => it?.other)
  const tightest = getTightest(others.map(it => it?.value))
  return {
    daily: getTightest(remaining.map(it => it?.daily)),
    weekly: getTightest(remaining.map(it => it?.weekly)),
    monthly: getTightest(remaining.map(it => it?.monthly)),
    other: others.find(it => it?.value === tightest),
  }
}

/** For several methods that are shown as one. */
export const getCombinedTagsArr = (methods: Methods, wording: Wording) => {
  const [first, ...others] = methods
  if (others.length === 0) return first.texts.tagsArr
  const { mode, models } = first
  const minimumOf = (method: FundingSDKMethod) => method.calculatedLimits.data?.minAmount ?? ZERO
  const strictest = methods.reduce((last, method) => (minimumOf(method).gt(minimumOf(last)) ? method : last))
  return getTagsArray({
    mode,
    isFiat: models.assetInfo?.isFiat,
    texts: {
      feeEquation: getCombinedFeeEquation(methods, wording),
      minAmount: strictest.texts.minAmount,
      processingTime: getCombinedProcessingTimeText(
        methods.flatMap(method => method.processingTime ?? []),
        wording.t,
      ),
      remainingRolling: getMinRollingText(combineRemaining(methods), models.assetInfo, wording),
    },
  })
}
