import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

interface DimViewProps {
  isDimmed?: boolean
  children: ReactNode
  style?: StyleProp<ViewStyle>
  testID?: string
}

export const DimView = ({ isDimmed, children, style, testID }: DimViewProps) => (
  <View style={[style, { opacity: isDimmed ? 0.6 : 1 }]} testID={testID}>
    {children}
  </View>
)
