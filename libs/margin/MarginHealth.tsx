import { View } from 'react-native'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useMarginHealth } from './account/health'

interface MarginHealthProps {
  /** In per cent; null where nothing is on margin. */
  level?: number | null
  leverage?: number | null
}

/** How well the margin account stands. */
export const MarginHealth = ({ level, leverage }: MarginHealthProps) => {
  const health = useMarginHealth(level)
  if (!health || level === undefined || level === null) return <Text>–</Text>
  return (
    <Layout horizontal align="center" gap={2}>
      {!!leverage && <Text>{formatPercentage(leverage)}x</Text>}
      <View style={[BULLET, { backgroundColor: health.bulletBackground }]} />
      <Text tone={health.tone}>{formatPercentage(level, false, true, true)}</Text>
    </Layout>
  )
}

const BULLET = { width: 8, height: 8, borderRadius: 4 }
