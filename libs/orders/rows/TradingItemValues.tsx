/*
 * Stacks the right-hand texts of a row, aligned to the end: fill, distance and percentage, then
 * value, date and percentage text. Each part appears only when its prop is given, and a percentage
 * of 0 counts as given because its type is tested, not its truth. Distance and percentage are
 * independent, so a caller that passes both gets both.
 */
import { formatPercentage } from '@veltra/app-shared/formatting'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Layout } from '@veltra/design/layout'
import { ProgressPie } from '@veltra/design/progress/ProgressPie'
import { Text } from '@veltra/design/text'
import type { TradingItemProps } from './TradingItem'

/**
 * The numeric percentage is formatted here, while percentageText is shown as it comes; both share
 * percentageTone.
 */
type TradingItemValuesProps = Pick<
  TradingItemProps,
  | 'percentage'
  | 'distance'
  | 'isShowingFill'
  | 'percentageText'
  | 'percentageTone'
  | 'value'
  | 'valueTone'
  | 'date'
> & { idPrefix: string }

/** How it stands: fill or result, value and date. */
export const TradingItemValues = ({
  percentage,
  distance,
  isShowingFill = false,
  percentageText,
  percentageTone = 'neutral',
  value,
  valueTone = 'neutral',
  date,
  idPrefix,
}: TradingItemValuesProps) => (
  <Layout align="end">
    <Layout horizontal align="center" justify="end">
      {isShowingFill && <ProgressPie value={percentage ?? 0} spacingEnd={3} />}
      {distance}
      {typeof percentage === 'number' && (
        <Text tone={percentageTone} textAlign="right">
          {formatPercentage(percentage, true, true, true)}
        </Text>
      )}
    </Layout>
    {!!value && (
      <Text tone={valueTone} textAlign="right">
        {value}
      </Text>
    )}
    {!!date && (
      <Text tone="neutral" textAlign="right" numberOfLines={1} testID={addTestID(`${idPrefix}orderDate`)}>
        {date}
      </Text>
    )}
    {percentageText !== undefined && (
      <Text tone={percentageTone} textAlign="right" testID={addTestID(`${idPrefix}percentChange`)}>
        {percentageText}
      </Text>
    )}
  </Layout>
)
