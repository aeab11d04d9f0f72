/*
 * Centres a small segmented control that offers time frames. The caller owns the selection: the
 * chosen id comes in as a prop and a new choice goes out through onPress. All other props go to
 * the Layout and may override its alignment.
 */
import { memo } from 'react'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import { SegmentedControl, type SegmentedControlProps } from '@veltra/design/segmented-control'

export interface LineChartTimeFramesProps extends Omit<LayoutProps, 'children'> {
  timeFrames: SegmentedControlProps<string>['items']
  selectedTimeFrameId: string
  onPress: (id: string) => void
  disabled?: boolean
}

export const LineChartTimeFrames = memo(
  ({ timeFrames, selectedTimeFrameId, onPress, disabled, ...props }: LineChartTimeFramesProps) => (
    <Layout align="center" {...props}>
      <SegmentedControl
        items={timeFrames}
        value={selectedTimeFrameId}
        onChange={onPress}
        disabled={disabled}
        size="sm"
        itemSizing="flex"
      />
    </Layout>
  ),
)
