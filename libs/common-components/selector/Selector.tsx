import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Check } from '@veltra/design/icons/Check'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text, type TextProps } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import { FadeInOut } from '../fade-in-out'

/** How long the check mark takes to appear, in milliseconds. Wait for it before you go on. */
export const ANIMATION_DURATION = 300

export interface SelectorProps {
  label: string
  isSelected?: boolean
  isLoading?: boolean
  onPress?: () => void
  /** Wins over how the label looks by itself. */
  labelPropsOverride?: Omit<TextProps, 'children'>
}

/** One of several answers. */
export const Selector = ({
  label,
  isSelected = false,
  isLoading = false,
  onPress,
  labelPropsOverride,
}: SelectorProps) => (
  <Touchable
    accessible
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    accessibilityState={{ checked: isSelected, busy: isLoading }}
    onPress={onPress}
    style={styles.row}
  >
    <FadeInOut visible={isSelected} duration={ANIMATION_DURATION} style={styles.mark}>
      <Check size="xs" tone="primary" />
    </FadeInOut>
    <Layout shrink>
      <Text
        type="heading5"
        accessibilityRole="text"
        aria-level={undefined}
        tone={isSelected ? 'brand' : 'primary'}
        numberOfLines={2}
        ellipsizeMode="tail"
        {...labelPropsOverride}
      >
        {label}
      </Text>
    </Layout>
    {isLoading && <LoadingSpinner />}
  </Touchable>
)

const { spacing } = Foundation

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: spacing[9],
    paddingVertical: spacing[3],
    // The check mark lies over it.
    paddingStart: spacing[7],
    gap: spacing[4],
  },
  mark: { position: 'absolute', start: 0 },
})
