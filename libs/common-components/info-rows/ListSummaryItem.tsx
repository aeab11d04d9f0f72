/*
 * Lays out a label and its value side by side, the label dashed and pressable when there is
 * something to explain.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { DashedText } from './DashedText'
import { TextOrElement } from './TextOrElement'

export type ListSummaryItemProps = {
  label: string
  /** Explains the label, which is dashed then. */
  onLabelPress?: () => void
  /** A text or an element. */
  value?: ReactNode
  /**
   * Drops the space below, which is there to part this row from the next.
   */
  isLast?: boolean
}

/** One line of a summary, such as that of an order. */
export const ListSummaryItem = ({ label, onLabelPress, value, isLast = false }: ListSummaryItemProps) => (
  <Layout horizontal spacingBottom={isLast ? 0 : 4}>
    <View style={styles.label}>
      {onLabelPress ? (
        <DashedText type="body2" tone="neutral" onPress={onLabelPress}>
          {label}
        </DashedText>
      ) : (
        <Text type="body2" tone="neutral" numberOfLines={2}>
          {label}
        </Text>
      )}
    </View>
    <View style={styles.value}>
      <TextOrElement textAlign="right" numberOfLines={2}>
        {value}
      </TextOrElement>
    </View>
  </Layout>
)

/**
 * The label takes what the value leaves. In a row 300 points wide the value gets at most 240, so a
 * long one wraps and the label keeps a little under 60.
 */
const styles = StyleSheet.create({
  label: { flex: 1 },
  value: { maxWidth: '80%', marginStart: spacing[2] },
})
