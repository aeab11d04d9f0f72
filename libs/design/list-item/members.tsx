/*
 * Holds the parts that callers put into a row, each with the sizes and text styles that rows use.
 * Labels and switches ask the context of the row whether it is disabled, so callers need not tell
 * them. In most parts the fixed props come after the caller's, so they cannot be overridden from
 * outside.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssetIcon as DesignAssetIcon, ZimAssetPairIcon as DesignPairIcon } from '../asset-icon'
import { Badge, type BadgeProps } from '../badge'
import { CircleIcon as DesignCircleIcon, type CircleIconProps } from '../circle-icon'
import { isZim } from '../flavour'
import { Layout } from '../layout'
import { Switch as DesignSwitch, type SwitchProps } from '../switch'
import { Text, type TextProps, type TextTone } from '../text'
import { useIsRowDisabled } from './DisabledContext'

/**
 * The divider's indent in the metrics counts on this size, so the two must change together.
 */
const AssetIcon = ({ asset }: { asset: string }) => <DesignAssetIcon asset={asset} size="lg" />

const CircleIcon = (props: Pick<CircleIconProps, 'icon' | 'tone'>) => (
  <DesignCircleIcon {...props} size="md" />
)

const ZimAssetPairIcon = (props: { base: string; quote: string }) => (
  <View style={styles.pairIcon}>
    <DesignPairIcon {...props} size="lg" />
  </View>
)

type ColumnProps = { children?: ReactNode; expanded?: boolean }

/**
 * By default it takes the width that is left, but at least 64. In 300 points with nothing else
 * beside it, a right column of up to 236, its margin included, fits next to it; a wider one wraps
 * below. Not expanded, it is as wide as its content and may shrink.
 */
const Left = ({ children, expanded = true }: ColumnProps) => (
  <Layout align="start" flex={expanded} shrink={!expanded} style={expanded && styles.left}>
    {children}
  </Layout>
)

/**
 * As wide as its content by default. Its greatest width keeps it within the row once it stands on
 * a line of its own.
 */
const Right = ({ children, expanded = false }: ColumnProps) => (
  <Layout align="end" flex={expanded} spacingStart={3} style={styles.right}>
    {children}
  </Layout>
)

/**
 * A disabled row wins even over a tone that the caller has set. Outside a row the context says
 * false, and the tone stays as given.
 */
const useRowTone = (tone?: TextTone) => (useIsRowDisabled() ? 'dimmed' : tone)

type LabelProps = Pick<TextProps, 'children' | 'tone' | 'testID'> & { wrap?: boolean }

const LeftPrimaryLabel = ({ tone = 'primary', wrap = false, ...props }: LabelProps) => (
  <Text
    {...props}
    type={isZim ? 'label1' : 'label2'}
    tone={useRowTone(tone)}
    numberOfLines={wrap ? undefined : 1}
  />
)

/**
 * Without a tone, an enabled row passes undefined on and leaves the choice to the text. Unlike the
 * left label, it cannot wrap.
 */
const RightPrimaryLabel = ({ tone, ...props }: Omit<LabelProps, 'wrap'>) => (
  <Text {...props} type={isZim ? 'body2' : 'body1'} tone={useRowTone(tone)} numberOfLines={1} />
)

type SecondaryLabelProps = LabelProps & Pick<TextProps, 'type' | 'textAlign' | 'ellipsizeMode'>

const SecondaryLabel = ({
  tone = 'neutral',
  type = 'body2',
  wrap = false,
  ellipsizeMode = 'tail',
  ...props
}: SecondaryLabelProps) => (
  <Text
    {...props}
    type={type}
    tone={useRowTone(tone)}
    numberOfLines={wrap ? undefined : 1}
    ellipsizeMode={ellipsizeMode}
  />
)

type RowBadgeProps = Pick<BadgeProps, 'text' | 'tone' | 'emphasis'>

const LeftBadge = ({ tone = 'neutral', ...props }: RowBadgeProps) => (
  <Badge {...props} tone={tone} size="sm" spacingTop={2} />
)

const RightBadge = (props: RowBadgeProps) => <Badge {...props} size="md" />

/**
 * The row alone decides whether the switch is disabled; callers have no prop for it.
 */
const Switch = (props: Pick<SwitchProps, 'selected' | 'onChange' | 'accessibilityLabel' | 'testID'>) => (
  <DesignSwitch {...props} disabled={useIsRowDisabled()} />
)

/**
 * The keys become properties of the row component, as in `ListItem.Left`. They must not be `name`
 * or `length`, which a function does not let `Object.assign` overwrite.
 */
export const members = {
  AssetIcon,
  CircleIcon,
  ZimAssetPairIcon,
  Left,
  Right,
  LeftPrimaryLabel,
  RightPrimaryLabel,
  SecondaryLabel,
  LeftBadge,
  RightBadge,
  Switch,
}

const styles = StyleSheet.create({
  // The badge of a pair icon reaches further to the right than the icon itself.
  pairIcon: { marginRight: -4 },
  // Less says nothing: the row then goes on below.
  left: { minWidth: 64 },
  right: { maxWidth: '100%' },
})
