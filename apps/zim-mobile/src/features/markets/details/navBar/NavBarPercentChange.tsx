import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { getPercentChangeTone } from '@veltra/common-components/trendline/getPercentChangeTone'
import { writePercentChange } from '@veltra/common-components/trendline/writePercentChange'
import { Text } from '@veltra/design/text'

export const NavBarPercentChange = ({ percentChange }: { percentChange?: number }) => {
  if (percentChange === undefined) return <SkeletonLoader.Text type="body2" width={40} />
  return (
    <Text type="body2" tone={getPercentChangeTone(percentChange)} numberOfLines={1}>
      {writePercentChange(percentChange)}
    </Text>
  )
}
