/*
 * Draws a text with a dashed line under it that is as wide as the text's own box.
 */
import { useSpacingStyle } from '@veltra/design/hooks'
import { Layout } from '@veltra/design/layout'
import { Text, type TextProps } from '@veltra/design/text'
import { color } from '@veltra/design/tokens/colors'
import { DashedLine } from './DashedLine'

export type DashedTextProps = TextProps & { dashColor?: string; showDashes?: boolean }

/** A text that a press explains. */
export const DashedText = ({ dashColor = color.grey[600], showDashes = true, ...props }: DashedTextProps) => {
  // Spacing goes to the outer row. Left on the text, a bottom margin would stretch the inner box
  // and push the dashes away.
  const { spacingStyle, restProps } = useSpacingStyle(props)
  return (
    <Layout horizontal style={spacingStyle}>
      <Layout shrink>
        <Text accessibilityRole={props.onPress && 'button'} {...restProps} />
        {showDashes && <DashedLine color={dashColor} />}
      </Layout>
    </Layout>
  )
}
