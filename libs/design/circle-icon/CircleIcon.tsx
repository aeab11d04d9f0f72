/*
 * Draws a coloured disc with either an icon or a short text in it. Both variants get their
 * measures and colours from the same hook, by size and tone, and leave the disc itself to Disc, to
 * which they pass their other props.
 */
import type { IconComponent } from '../icons/core/createIconComponent'
import { Text } from '../text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '../text/fontScale'
import { Disc, type DiscProps } from './Disc'
import { useCircleIconStyles, type CircleIconSize, type CircleIconTone } from './useCircleIconStyles'

type Look = DiscProps & { size?: CircleIconSize; tone?: CircleIconTone }

export type CircleIconProps = Look & { icon: IconComponent }
export type CircleIconTextProps = Look & { text: string }

/**
 * The size is a name here, which the hook turns into one number for the disc and another for the
 * icon.
 */
export const CircleIcon = ({ icon: Icon, size = 'md', tone = 'primary', ...props }: CircleIconProps) => {
  const { backgroundColor, backgroundSize, iconColor, iconSize } = useCircleIconStyles({ size, tone })
  return (
    <Disc {...props} size={backgroundSize} color={backgroundColor}>
      <Icon.foundational size={iconSize} color={iconColor} />
    </Disc>
  )
}

/** The same disc around a short text, such as the number of a step. */
export const CircleIconText = ({ text, size = 'md', tone = 'primary', ...props }: CircleIconTextProps) => {
  // The text keeps one type and the brand tone whatever the props say, so size and tone change
  // just the disc. As the disc doesn't grow with the system's font size, the scaling of the text
  // is capped.
  const { backgroundColor, backgroundSize } = useCircleIconStyles({ size, tone })
  return (
    <Disc {...props} size={backgroundSize} color={backgroundColor}>
      <Text type="label2" tone="brand" numberOfLines={1} maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
        {text}
      </Text>
    </Disc>
  )
}
