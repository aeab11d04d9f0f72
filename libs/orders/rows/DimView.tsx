import type { ReactNode } from 'react'
import { View } from 'react-native'

interface DimViewProps {
  isDimmed?: boolean
  children: ReactNode
  testID?: string
}

export const DimView = ({ isDimmed, children, testID }: DimViewProps) => (
  <View style={{ opacity: isDimmed ? 0.6 : 1 }} testID={testID}>
    {children}
  </View>
)
