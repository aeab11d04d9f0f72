import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Svg } from '@veltra/design/icons/core/svg'
import { colors, useThemeContext, type PaletteKey, type SvgIconName } from '@veltra/design/palette'
import { buildConfig } from '@veltra/framework/buildConfig'
import { IconPaths } from './IconPaths'

export type IconProps = {
  name: SvgIconName
  /** A key of the palette. With "useOriginalFillColor" each path keeps the fill that it has itself. */
  color?: PaletteKey | 'useOriginalFillColor'
  /** Drawn where `color` gives none. */
  colorCode?: string
  /** In points. */
  size?: number
  style?: StyleProp<ViewStyle>
  testID?: string
  accessibilityLabel?: string
}

/** An icon of components that take their colours from the palettes. */
export const Icon = ({
  name,
  color,
  colorCode = colors.Brand,
  size = 24,
  style,
  testID = name,
  accessibilityLabel,
}: IconProps) => {
  const { theme } = useThemeContext()
  const isOriginal = color === 'useOriginalFillColor'
  const iconColor = (color && !isOriginal && theme[color]) || colorCode
  return (
    <View
      accessible={!!accessibilityLabel}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      style={style}
      testID={buildConfig.E2E_MODE ? testID : undefined}
    >
      <Svg viewBox="0 0 24 24" style={{ width: size, height: size }}>
        <IconPaths name={name} color={iconColor} isOriginal={isOriginal} />
      </Svg>
    </View>
  )
}
