/*
 * Renders a button-like field around a menu, showing the chosen entry's label, a placeholder, or a
 * removable pill for each choice. The choice belongs to the caller and comes in with the props;
 * the only state held here is whether the menu is open. That flag follows the menu's show and hide
 * callbacks and decides the colours and the chevron. Removing a pill reports the new choice
 * through the caller's props and leaves the menu closed.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useZimButtonColors, type ButtonEmphasis, type ButtonSize } from '../button'
import { useZimButtonSizes } from '../button/sizes'
import { ContextMenuButton, type ContextMenuButtonItem } from '../context-menu'
import { choose, isChosen, type Choice } from '../context-menu/choice'
import type { GroupPosition } from '../groupPosition'
import { useSpacingStyle } from '../hooks'
import { ChevronDownSmall } from '../icons/ChevronDownSmall'
import { ChevronTopSmall } from '../icons/ChevronTopSmall'
import { ICON_SIZE } from '../icons/core/constants'
import type { IconComponent } from '../icons/core/createIconComponent'
import { useZimBorderStyle } from '../input/borderStyle'
import { Pill } from '../pill'
import type { SpacingProps } from '../styleUtils'
import { FoundationText } from '../text/FoundationText'
import { spacing } from '../tokens/metrics'
import { useZimDropdownButtonStyles } from './useZimDropdownButtonStyles'

export type DropdownButtonProps<Id extends string = string> = SpacingProps &
  Choice<Id> & {
    items: readonly ContextMenuButtonItem<Id>[]
    /** Shown for the chosen entry in place of its own label, such as an abbreviation. */
    label?: string
    /**
     * Shown while nothing is chosen. Beside pills it isn't drawn, but it still opens the
     * accessibility label.
     */
    placeholder?: string
    icon?: IconComponent
    size?: ButtonSize
    emphasis?: ButtonEmphasis
    groupPosition?: GroupPosition
    onShow?: () => void
    disabled?: boolean
    testID?: string
  }

/** A field whose value is chosen from a menu. Several choices show as pills. */
export const DropdownButton = <Id extends string>(props: DropdownButtonProps<Id>) => {
  const { items, multiselect, placeholder, icon: Icon, size = 'md', emphasis = 'medium' } = props
  const [isOpen, setIsOpen] = useState(false)
  const { spacingStyle } = useSpacingStyle(props)
  const { backgroundColor, textColor } = useZimButtonColors({ emphasis, tone: 'neutral' })
  const { activeBackgroundColor, activeTextColor } = useZimDropdownButtonStyles(emphasis)
  const sizes = useZimButtonSizes('horizontal', size, emphasis)
  // Missing paddings and radii count as 0, so that the subtraction for pills below has a number to
  // work on. With pills a vertical padding of 6 becomes 4, and one of 1 becomes 0 rather than
  // negative.
  const { borderRadius = 0, paddingHorizontal, paddingVertical = 0 } = sizes
  const corners = useZimBorderStyle(borderRadius, false, props.groupPosition)

  // Filtering the items, not reading the value, gives the pills the order of the menu and drops
  // ids that no entry has.
  const chosen = items.filter(({ id }) => isChosen(props, id))
  const chosenLabel = multiselect ? '' : chosen[0]?.label
  const hasPills = !!multiselect && chosen.length > 0
  // Pills count as a choice even if a label is empty, but a single entry without a label counts as
  // none, so that the placeholder takes its place.
  const hasChoice = hasPills || !!chosenLabel
  // The caller's label only replaces one that exists: with the value 'limit' and the label 'Lmt'
  // the field says 'Lmt', but with an unknown value it falls back to the placeholder.
  const text = chosenLabel ? props.label || chosenLabel : placeholder
  // On the strong colour of a high emphasis only its own text colour can be read.
  const isStrong = isOpen || (hasChoice && emphasis !== 'high')
  // For the icon and the text. The chevron takes the active colour only while the menu is open, so
  // a choice alone leaves it as it was.
  const contentColor = isStrong ? activeTextColor : textColor
  const Chevron = isOpen ? ChevronTopSmall : ChevronDownSmall

  // Clears the open flag too, so that the field goes back to its closed look, then hands the id to
  // the helper, which calls onChange with what is left.
  const remove = (id: Id) => {
    setIsOpen(false)
    choose(props, id)
  }

  // The caller's props are spread first, so those after them win. Hence onShow has to call the
  // caller's own callback itself, or it would be lost. With pills the label for screen readers
  // joins the placeholder and the chosen labels without empty ones, such as 'All order types,
  // Limit, Trailing stop limit'.
  return (
    <ContextMenuButton
      {...props}
      holdsControls={hasPills}
      accessibilityLabel={
        hasPills ? [placeholder, ...chosen.map(({ label }) => label)].filter(Boolean).join(', ') : undefined
      }
      onShow={() => {
        props.onShow?.()
        setIsOpen(true)
      }}
      onHide={() => setIsOpen(false)}
      style={[
        styles.button,
        corners,
        {
          backgroundColor: isOpen ? activeBackgroundColor : backgroundColor,
          paddingHorizontal,
          paddingVertical: hasPills ? Math.max(0, paddingVertical - PILL_OUTSET) : paddingVertical,
        },
        spacingStyle,
      ]}
    >
      {Icon && (
        <View style={{ marginRight: sizes.iconMargin }}>
          <Icon.foundational size={ICON_SIZE.sm} color={contentColor} />
        </View>
      )}
      {hasPills ? (
        <View style={styles.pills}>
          {chosen.map(({ id, label }) => (
            <Pill key={id} text={label} size="sm" onRemove={() => remove(id)} />
          ))}
        </View>
      ) : (
        !!text && (
          <View style={[styles.text, { marginVertical: sizes.textMargin }]}>
            <FoundationText type={sizes.textType} color={contentColor} numberOfLines={1}>
              {text}
            </FoundationText>
          </View>
        )
      )}
      <View style={(hasChoice || !!placeholder) && styles.chevron}>
        <Chevron.foundational size={ICON_SIZE.sm} color={isOpen ? activeTextColor : textColor} />
      </View>
    </ContextMenuButton>
  )
}

/** Pills are higher than a text; the button keeps its height. */
const PILL_OUTSET = 2

/**
 * Pills and text grow, which pushes the chevron to the end, and shrink, so that long content wraps
 * or is cut instead of pushing it out.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  pills: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing[2] },
  text: { flexGrow: 1, flexShrink: 1 },
  chevron: { marginLeft: 2 },
})
