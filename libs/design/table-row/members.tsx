/*
 * Supplies the cells, texts, icon and badge that are hung onto the table row as its properties.
 * Each wraps a general component of the design system and fixes the size or type that a row needs,
 * while the narrowed props keep callers from changing it. The cells lay out whatever texts and
 * icons they are given, and hold no state.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssetIcon as DesignAssetIcon } from '../asset-icon'
import { Badge as DesignBadge, type BadgeProps } from '../badge'
import { Layout, type LayoutProps } from '../layout'
import { Text, type TextProps } from '../text'
import { spacing } from '../tokens/metrics'
import { Touchable, type TouchableProps } from '../touchable'

const AssetIcon = ({ asset }: { asset: string }) => <DesignAssetIcon asset={asset} size="sm" />

/**
 * Stays on one line, as the type and line count come after the passed props. With 'middle' as its
 * mode, a plain string keeps its end in browsers as well.
 */
const PrimaryText = ({
  ellipsizeMode = 'tail',
  ...props
}: Pick<TextProps, 'children' | 'testID' | 'tone' | 'ellipsizeMode'>) => (
  <Text {...props} type="label2" numberOfLines={1} ellipsizeMode={ellipsizeMode} />
)

/**
 * Has no limit of lines, so a long text wraps, unlike the primary one.
 */
const SecondaryText = ({ tone = 'neutral', ...props }: Pick<TextProps, 'children' | 'testID' | 'tone'>) => (
  <Text {...props} type="body1" tone={tone} />
)

const LeftLabel = (props: Pick<TextProps, 'children' | 'testID'>) => <SecondaryText {...props} />

type LeftCellProps = Pick<LayoutProps, 'justify'> & { children?: ReactNode; icon?: ReactNode }

/**
 * The content may shrink but not exceed the cell, so a long text gives way and the icon stays
 * right behind it.
 */
const LeftCell = ({ children, icon, justify }: LeftCellProps) => (
  <Layout flex align="start" justify={justify}>
    <Layout horizontal align="center" style={styles.leftContent}>
      <Layout horizontal shrink align="center">
        {children}
      </Layout>
      {icon && <View style={styles.iconEnd}>{icon}</View>}
    </Layout>
  </Layout>
)

type RightCellProps = Pick<TouchableProps, 'onPress'> & {
  children?: ReactNode
  iconStart?: ReactNode
  iconEnd?: ReactNode
}

/**
 * With a handler only the content reacts to a press, not the whole half of the row.
 */
const RightCell = ({ children, iconStart, iconEnd, onPress }: RightCellProps) => {
  // Something has to claim the free width: the content itself, or with a handler the layout around
  // the touchable.
  const content = (
    <Layout horizontal flex={!onPress} align="center" justify="end" spacingStart={4}>
      {iconStart && <View style={styles.iconStart}>{iconStart}</View>}
      <Layout shrink align="end">
        {children}
      </Layout>
      {iconEnd && <View style={styles.iconEnd}>{iconEnd}</View>}
    </Layout>
  )
  if (!onPress) return content
  return (
    <Layout flex>
      <Touchable onPress={onPress} spacingStart={4}>
        {content}
      </Touchable>
    </Layout>
  )
}

const Badge = ({
  tone = 'neutral',
  ...props
}: Pick<BadgeProps, 'text' | 'tone' | 'emphasis' | 'iconLeft'>) => (
  <DesignBadge {...props} tone={tone} size="sm" />
)

/**
 * The keys are the public names, as in TableRow.LeftCell.
 */
export const members = {
  AssetIcon,
  LeftLabel,
  LeftCell,
  RightCell,
  PrimaryText,
  SecondaryText,
  Badge,
}

const styles = StyleSheet.create({
  leftContent: { maxWidth: '100%', paddingEnd: spacing[3] },
  iconStart: { marginRight: spacing[2] },
  iconEnd: { marginLeft: spacing[2] },
})
