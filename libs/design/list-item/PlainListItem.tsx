/*
 * Draws a row with an optional icon, its children, and marks for selection and navigation at its
 * end. A row that can be pressed is wrapped in a press handler; one that is disabled or has no
 * `onPress` is a plain view. The disabled state reaches the children by context, while the icon
 * and the marks get it directly. The divider stands outside the press handler, so the feedback of
 * a press does not touch it.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Divider } from '../divider'
import { useSpacingStyle } from '../hooks'
import { CheckSmall } from '../icons/CheckSmall'
import { ChevronRightSmall } from '../icons/ChevronRightSmall'
import type { SpacingProps } from '../styleUtils'
import { spacing } from '../tokens/metrics'
import { DisabledContext } from './DisabledContext'
import { ListItemPressHandler, type ListItemPressHandlerProps } from './ListItemPressHandler'
import { DIVIDER_INDENT, ICON_GAP, ROW, SHORT_ROW } from './metrics'

export type ListItemProps = SpacingProps &
  Omit<ListItemPressHandlerProps, 'style' | 'accessibilityState'> & {
    icon?: ReactNode
    disabled?: boolean
    /** Given, the row keeps room for a check mark. */
    selected?: boolean
    showNavigationHint?: boolean
    showDivider?: boolean
    shortWrapper?: boolean
  }

export const PlainListItem = ({
  children,
  icon,
  onPress,
  disabled = false,
  selected,
  showNavigationHint = false,
  showDivider = false,
  shortWrapper = false,
  feedbackIos,
  feedbackAndroid,
  testID,
  ...props
}: ListItemProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  // Decides which element carries the spacing: the press handler if there is one, else the row
  // itself. It must not be on both, or it would count twice.
  const isPressable = !!onPress && !disabled

  // The two comparisons with `selected` are strict because there are three cases: true shows the
  // check mark, false an empty space in its place so that rows line up, and undefined neither.
  const row = (
    <View style={[styles.row, shortWrapper ? SHORT_ROW : ROW, !isPressable && spacingStyle]}>
      {icon && <View style={[styles.icon, disabled && styles.dimmed]}>{icon}</View>}
      <View style={styles.content}>
        {children}
        {selected === true && <CheckSmall disabled={disabled} spacingStart={3} />}
        {selected === false && <View style={styles.unselected} />}
        {showNavigationHint && <ChevronRightSmall tone="dimmed" disabled={disabled} spacingStart={3} />}
      </View>
    </View>
  )
  // The divider's spacing matches the row's horizontal padding. With an icon, the indent adds the
  // icon's width and its gap, so the line starts where the texts do.
  const divider = showDivider && (
    <View style={!!icon && styles.indented}>
      <Divider spacingHorizontal={5} />
    </View>
  )

  // The branches have different roots. When a row becomes pressable or stops being so, React
  // mounts its contents anew, and state held in the children starts afresh.
  return (
    <DisabledContext value={disabled}>
      {isPressable ? (
        <>
          <ListItemPressHandler
            onPress={onPress}
            feedbackIos={feedbackIos}
            feedbackAndroid={feedbackAndroid}
            accessibilityState={{ selected }}
            testID={testID}
            style={spacingStyle}
          >
            {row}
          </ListItemPressHandler>
          {divider}
        </>
      ) : (
        <View testID={testID}>
          {row}
          {divider}
        </View>
      )}
    </DisabledContext>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing[5] },
  icon: { marginRight: ICON_GAP },
  dimmed: { opacity: 0.5 },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    // What would leave no room for the name, such as an amount in a zoomed browser, stands below it.
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
  },
  unselected: { width: spacing[7], marginLeft: spacing[3] },
  indented: { paddingLeft: DIVIDER_INDENT },
})
