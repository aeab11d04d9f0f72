import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { getPercentChangeTone } from '@veltra/common-components/trendline/getPercentChangeTone'
import { Text } from '@veltra/design/text'
import { formatPercentChange } from '@veltra/futures/symbols/transforms'

/** A change that shows as zero has no direction. */
const SIGNS = { positive: '+', negative: '-', neutral: '' }

export const NavBarPercentChange = ({ percentChange }: { percentChange?: number }) => {
  if (percentChange === undefined) return <SkeletonLoader.Text type="body2" width={40} />
  const tone = getPercentChangeTone(percentChange)
  return (
    <Text type="body2" tone={tone} numberOfLines={1}>
      {`${SIGNS[tone]}${formatPercentChange(Math.abs(percentChange))}%`}
    </Text>
  )
}
