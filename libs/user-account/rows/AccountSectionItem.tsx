import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Layout } from '@veltra/design/layout'
import { Text, type TextProps, type TextTone } from '@veltra/design/text'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'

export interface AccountSectionItemProps {
  /** As a rule an icon in a circle. */
  left?: ReactNode
  /** A badge, a text, a switch, a check mark. */
  right?: ReactNode
  title?: string
  titleTone?: TextTone
  titleType?: TextProps['type']
  alignItems?: ViewStyle['alignItems']
  /** Stands right after the title. */
  badgeTitle?: ReactNode
  subtitle?: ReactNode
  /** Closes its group. */
  isLastItem?: boolean
  /** Given, the row is one of several choices. */
  isSelected?: boolean
  /** A press on the row flips the switch at its end, which is all that keys and screen readers need. */
  hasSwitch?: boolean
  onPress?: () => void
  testID?: string
}

/** A row of the lists of the account and of settings. */
export const AccountSectionItem = ({
  left,
  right,
  title,
  titleTone = 'primary',
  titleType = 'body2',
  alignItems = 'center',
  badgeTitle,
  subtitle,
  isLastItem = false,
  isSelected,
  hasSwitch = false,
  onPress,
  testID,
}: AccountSectionItemProps) => {
  const content = (
    <View style={[styles.content, { alignItems, paddingVertical: spacing[left ? 3 : 4] }]}>
      {left}
      <View
        style={[styles.texts, { marginLeft: spacing[left ? 4 : 2], marginRight: spacing[right ? 4 : 2] }]}
      >
        <Layout horizontal wrap align="center">
          {!!title && (
            <Text type={titleType} tone={titleTone} numberOfLines={2} spacingEnd={2}>
              {title}
            </Text>
          )}
          {badgeTitle}
        </Layout>
        {subtitle}
      </View>
      {right}
    </View>
  )
  const style = [styles.row, isLastItem && styles.last]
  if (!onPress) return <View style={style}>{content}</View>
  return (
    <Touchable
      {...(hasSwitch && ROW_OF_SWITCH)}
      accessibilityRole={isSelected === undefined ? 'button' : 'radio'}
      accessibilityState={isSelected === undefined ? undefined : { checked: isSelected }}
      activeOpacity={1}
      activeBackgroundColor={color.purple['opacity-16']}
      onPress={onPress}
      testID={testID}
      style={style}
    >
      {content}
    </Touchable>
  )
}

const ROW_OF_SWITCH = { role: 'group', accessible: false } as const

const styles = StyleSheet.create({
  row: {
    backgroundColor: color.transparent,
    borderRadius: borderRadius[6],
    marginHorizontal: spacing[2],
    marginTop: spacing[2],
  },
  last: { marginBottom: spacing[2] },
  // A badge that leaves the title no room, as with large letters, goes below it.
  content: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    rowGap: spacing[2],
    paddingHorizontal: spacing[3],
    borderRadius: borderRadius[6],
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: '30%' },
})
