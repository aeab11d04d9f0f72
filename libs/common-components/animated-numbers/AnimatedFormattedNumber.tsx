import { memo } from 'react'
import { Typography, useThemeContext, type PaletteKey } from '@veltra/design/palette'
import { useTextStyle, type TextTone, type TextType } from '@veltra/design/text'
import { useTypeStyle } from '@veltra/design/hooks'
import { AnimatedTextUpdate, type AnimatedTextUpdateProps } from './AnimatedTextUpdate'
import { useChangeAnimation } from './useChangeAnimation'

type NumberProps = Pick<AnimatedTextUpdateProps, 'align'> & {
  value: number
  formatter: { format: (value: number) => string }
  /** Marks the number as an approximation. */
  isApprox?: boolean
  noFadeColor?: boolean
}

const useAnimatedNumber = ({ value, formatter, isApprox, noFadeColor, align }: NumberProps) => {
  const text = `${isApprox ? '≈ ' : ''}${formatter.format(value)}`
  return { ...useChangeAnimation(value, text, noFadeColor), text, align }
}

export type AnimatedFormattedNumberProps = NumberProps & {
  type?: keyof typeof Typography
  color?: PaletteKey
  backgroundColor?: PaletteKey
}

/** A number that shows by motion and colour which way it changed, in the look of the legacy components. */
export const AnimatedFormattedNumber = memo(
  ({
    type = 'body1',
    color = 'textPrimary',
    backgroundColor = 'backgroundPrimary',
    ...number
  }: AnimatedFormattedNumberProps) => {
    const { theme } = useThemeContext()
    return (
      <AnimatedTextUpdate
        {...useAnimatedNumber(number)}
        style={[Typography[type], { color: theme[color], backgroundColor: theme[backgroundColor] }]}
      />
    )
  },
)

export type AnimatedFormattedNumberVDSProps = NumberProps & { type?: TextType; tone?: TextTone }

/** The same in the tones and types of the design system. */
export const AnimatedFormattedNumberVDS = memo(
  ({ type = 'body1', tone = 'primary', ...number }: AnimatedFormattedNumberVDSProps) => {
    const { color, foundationType } = useTextStyle({ type, tone })
    return (
      <AnimatedTextUpdate {...useAnimatedNumber(number)} style={[useTypeStyle(foundationType), { color }]} />
    )
  },
)
