import { DashedText } from '@veltra/common-components/info-rows/DashedText'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/** A figure of the header; nothing while it isn't known. */
const StatValue = ({ value }: { value?: string }) =>
  value === undefined ? <SkeletonLoader.Text type="label3" width={56} /> : <Text type="label3">{value}</Text>

interface StatProps {
  label: string
  onLabelPress?: () => void
  /** Several make a fraction: "now / next". */
  values: readonly (string | undefined)[]
}

/** One of the figures at the head of a market. */
export const Stat = ({ label, onLabelPress, values: [value, ...more] }: StatProps) => (
  <Layout horizontal align="center" gap={2}>
    {onLabelPress ? (
      <DashedText type="caption1" tone="neutral" onPress={onLabelPress}>
        {label}
      </DashedText>
    ) : (
      <Text type="caption1" tone="neutral">
        {label}
      </Text>
    )}
    <StatValue value={value} />
    {more.map((other, index) => (
      <Layout key={index} horizontal gap={2}>
        <Text type="label3" tone="neutral">
          /
        </Text>
        <StatValue value={other} />
      </Layout>
    ))}
  </Layout>
)
