import { useMemo } from 'react'
import { View } from 'react-native'
import { useSelector } from 'react-redux'
import { featureFlagsSelector } from '@veltra/app-shared/flags/selectors'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Text } from '@veltra/design/text'

const TONES = { true: 'positive', false: 'negative' } as const

const Flag = ({ name, value }: { name: string; value: unknown }) => {
  if (typeof value !== 'object') {
    const tone = typeof value === 'boolean' ? TONES[`${value}`] : undefined
    return <HorizontalInfoRow left={name} right={String(value)} rightTone={tone} />
  }
  return (
    <View>
      <Text type="body2" tone="neutral">
        {name}
      </Text>
      <Text type="caption1">{JSON.stringify(value, undefined, 2)}</Text>
    </View>
  )
}

/** The flags that have been delivered. All others have the default of the build. */
export const FeatureFlagsList = () => {
  const flags = useSelector(featureFlagsSelector)
  const entries = useMemo(
    () => Object.entries(flags ?? {}).filter(([name]) => name !== 'SHOW_LD_FLAGS'),
    [flags],
  )
  return entries.map(([name, value]) => <Flag key={name} name={name} value={value} />)
}
