import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { ShadowView } from './ShadowView'
import { useContainerShadow, useContainerStyle, type ContainerPadding, type Elevation } from './styles'

export type ContainerProps = SpacingProps & {
  children?: ReactNode
  paddingSize?: ContainerPadding
  elevation?: Elevation
  testID?: string
}

export const ContainerBox = ({
  children,
  paddingSize,
  elevation,
  testID,
  border,
  ...props
}: ContainerProps & { border?: ViewStyle }) => {
  const { spacingStyle } = useSpacingStyle(props)
  const style = useContainerStyle(paddingSize)
  const shadow = useContainerShadow({ elevation })
  return (
    <View style={spacingStyle} testID={testID}>
      {shadow && (
        <ShadowView shadow={shadow} borderRadius={style.borderRadius} style={StyleSheet.absoluteFill} />
      )}
      <View style={[styles.surface, style, border]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({ surface: { overflow: 'hidden' } })
