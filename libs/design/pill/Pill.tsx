/*
 * Draws a rounded box in a row: an optional icon, the text on one line, and a close button if the
 * pill can be removed. Measures and text colour come from `usePillStyles`, while the remaining
 * props are turned into outer spacing.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSpacingStyle } from '../hooks'
import { IconButton } from '../icon-button'
import { CloseSmall } from '../icons/CloseSmall'
import { ICON_SIZE } from '../icons/core/constants'
import type { IconComponent } from '../icons/core/createIconComponent'
import type { SpacingProps } from '../styleUtils'
import { FoundationText } from '../text/FoundationText'
import { color } from '../tokens/colors'
import { usePillStyles, type PillSize } from './usePillStyles'

export type PillProps = SpacingProps & {
  text: string
  /**
   * Gets the pill's text and no other identity, so pills in one list need different texts to be
   * told apart. Without it no close button is drawn.
   */
  onRemove?: (text: string) => void
  size?: PillSize
  iconLeft?: IconComponent
}

/** A small chip, such as one of several choices, which can be taken back. */
export const Pill = memo(({ text, onRemove, size = 'lg', iconLeft: Icon, ...props }: PillProps) => {
  const { t } = useTranslation()
  const { spacingStyle } = useSpacingStyle(props)
  // The margin belongs to the close button and the colour to the icon and text; what remains is
  // the style of the box itself.
  const { textColor, closeMarginStart, ...box } = usePillStyles({ size })
  return (
    <View style={[styles.pill, box, spacingStyle]}>
      {Icon && <Icon.foundational size={ICON_SIZE.xs} color={textColor} spacingEnd={2} />}
      <View style={styles.text}>
        <FoundationText type="plex/12/medium" color={textColor} numberOfLines={1}>
          {text}
        </FoundationText>
      </View>
      {onRemove && (
        <View style={{ marginLeft: closeMarginStart }}>
          <IconButton
            icon={CloseSmall}
            emphasis="none"
            size="xs"
            // Pills stand close to each other.
            hitSlop={4}
            onPress={() => onRemove(text)}
            accessibilityLabel={t('Shared.removeNamed', { name: text })}
          />
        </View>
      )}
    </View>
  )
})

/**
 * Only the text may shrink. A long one is cut off within the full width of the parent, and the
 * icon and the close button keep their size.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    backgroundColor: color.purple['opacity-16'],
  },
  text: { flexShrink: 1 },
})
