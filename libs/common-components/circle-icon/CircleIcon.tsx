import { useId } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Circle, ClipPath, Defs, G, Line, Mask, Rect, Svg } from '@veltra/design/icons/core/svg'
import { SvgIcons, useThemeContext, type PaletteKey, type SvgIconName } from '@veltra/design/palette'
import { Touchable, type TouchableProps } from '@veltra/design/touchable'
import { IconPaths } from '../legacy/IconPaths'

const { black, white } = Foundation.color

/** Of the drawing, in units. */
const BOX = 32
const CENTER = BOX / 2
/** Of the icons' own drawings. */
const ICON_BOX = 24
/** What the marker line cuts off the circle. */
const CUT = 3

export type CircleIconProps = Pick<
  TouchableProps,
  'onPress' | 'feedbackIos' | 'feedbackIosIntensity' | 'feedbackAndroid' | 'accessibilityLabel'
> & {
  name: SvgIconName
  /** A key of the palette. With "useOriginalFillColor" the icon keeps its own colours. */
  iconColor?: PaletteKey | 'useOriginalFillColor'
  circleColor?: PaletteKey
  /** Of the icon, in points. */
  size?: number
  circleSize?: number
  /** Cuts the icon out of the circle. */
  transparent?: boolean
  /** Stands the circle on a line, or hangs it from one. */
  line?: 'below' | 'above'
  /** Of the icon, in degrees. */
  rotation?: number
  style?: StyleProp<ViewStyle>
}

const Drawing = ({
  name,
  iconColor = 'iconButtonText',
  circleColor = 'iconButtonBackground',
  size = 24,
  circleSize = 32,
  transparent = false,
  line,
  rotation = 0,
}: CircleIconProps) => {
  const { theme } = useThemeContext()
  const id = useId()
  const isOriginal = iconColor === 'useOriginalFillColor'
  const color = isOriginal ? undefined : theme[iconColor]
  const scale = (size * BOX) / circleSize / ICON_BOX
  const place = `translate(${CENTER} ${CENTER}) rotate(${rotation}) scale(${scale}) translate(${-ICON_BOX / 2} ${-ICON_BOX / 2})`
  const lineY = line === 'below' ? BOX - CUT : CUT

  return (
    <Svg viewBox={`0 0 ${BOX} ${BOX}`} style={{ width: circleSize, height: circleSize }} testID={name}>
      <Defs>
        <Mask id={`${id}mask`}>
          <Circle cx={CENTER} cy={CENTER} r={CENTER} fill={white.pure} />
          <G transform={place}>
            <IconPaths name={name} color={black.pure} />
          </G>
        </Mask>
        <ClipPath id={`${id}clip`}>
          <Rect x={0} y={line === 'above' ? CUT : 0} width={BOX} height={BOX - CUT} />
        </ClipPath>
      </Defs>
      <G clipPath={line && `url(#${id}clip)`}>
        <Circle
          cx={CENTER}
          cy={CENTER}
          r={CENTER}
          fill={theme[circleColor]}
          mask={transparent ? `url(#${id}mask)` : undefined}
        />
        {!transparent && (
          <G transform={place}>
            <IconPaths name={name} color={color ?? theme.iconButtonText} isOriginal={isOriginal} />
          </G>
        )}
      </G>
      {line && (
        <Line
          x1={2}
          x2={BOX - 2}
          y1={lineY}
          y2={lineY}
          stroke={color}
          strokeWidth={2}
          strokeLinecap="round"
        />
      )}
    </Svg>
  )
}

/** An icon on a disc, both in colours of the palette. */
const PlainCircleIcon = (props: CircleIconProps) => {
  const { onPress, style, accessibilityLabel, feedbackIos, feedbackIosIntensity, feedbackAndroid } = props
  if (!onPress) {
    return (
      <View style={style}>
        <Drawing {...props} />
      </View>
    )
  }
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={1}
      activeScale={0.95}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      feedbackIos={feedbackIos}
      feedbackIosIntensity={feedbackIosIntensity}
      feedbackAndroid={feedbackAndroid}
      style={style}
    >
      <Drawing {...props} />
    </Touchable>
  )
}

export const CircleIcon = Object.assign(PlainCircleIcon, { NAMES: Object.keys(SvgIcons) as SvgIconName[] })
