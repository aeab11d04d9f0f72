import { StyleSheet } from 'react-native'
import { Card } from '@veltra/design/card'
import { Checkbox } from '@veltra/design/checkbox'
import { Check } from '@veltra/design/icons/Check'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text, type TextProps } from '@veltra/design/text'
import { FadeInOut } from '../fade-in-out'

/** How long the check mark takes to appear, in milliseconds. Wait for it before you go on. */
export const ANIMATION_DURATION = 300

export interface SelectorProps {
  label: string
  isSelected?: boolean
  isLoading?: boolean
  /** Shows a box to be ticked, where others may be chosen as well. */
  hasBox?: boolean
  onPress?: () => void
  /** Wins over how the label looks by itself. */
  labelPropsOverride?: Omit<TextProps, 'children'>
}

/** One of several answers. */
export const Selector = ({
  label,
  isSelected = false,
  isLoading = false,
  hasBox = false,
  onPress,
  labelPropsOverride,
}: SelectorProps) => (
  <Card
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    accessibilityState={{ checked: isSelected, busy: isLoading }}
    selected={isSelected}
    paddingSize="sm"
    onPress={onPress}
  >
    <Layout horizontal align="center" gap={4} style={styles.row}>
      {hasBox && <Checkbox selected={isSelected} />}
      <Layout flex>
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
      {/* At the end of the row nobody misses it where it isn't. */}
      {!hasBox && (
        <FadeInOut visible={isSelected} duration={ANIMATION_DURATION}>
          <Check size="xs" tone="primary" />
        </FadeInOut>
      )}
    </Layout>
  </Card>
)

/** As high as a button. */
const styles = StyleSheet.create({ row: { minHeight: 24 } })
