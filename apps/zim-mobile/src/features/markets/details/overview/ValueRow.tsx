import { ListSummaryItem } from '@veltra/common-components/info-rows/ListSummaryItem'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'

interface ValueRowProps {
  label: string
  onLabelPress?: () => void
  /** Nothing while it isn't known. */
  value?: string
  /** Dims what follows the first word, such as the unit. */
  splitValue?: boolean
}

export const ValueSkeleton = () => <SkeletonLoader.Text width={80} />

const draw = (value = '', isSplit: boolean) => {
  if (!value) return <ValueSkeleton />
  const [first, ...rest] = value.split(' ')
  return isSplit ? (
    <ZimTextDuo tone="neutral" textAlign="right" primaryText={first} secondaryText={rest.join(' ')} />
  ) : (
    <Text tone="neutral" textAlign="right">
      {value}
    </Text>
  )
}

export const ValueRow = ({ label, onLabelPress, value, splitValue = false }: ValueRowProps) => (
  <ListSummaryItem label={label} onLabelPress={onLabelPress} value={draw(value, splitValue)} />
)
