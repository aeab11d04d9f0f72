import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Bell } from '@veltra/design/icons/Bell'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { usePriceAlertsListPadding } from '../hooks/usePriceAlertsListPadding'

interface PriceAlertsEmptyStateProps {
  title: string
  subtitle: string
  /** What the user can do about it. */
  children?: ReactNode
}

/** In the middle of the screen, or higher where it would lie behind what floats over its end. */
export const PriceAlertsEmptyState = ({ title, subtitle, children }: PriceAlertsEmptyStateProps) => (
  <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.grow}>
    <View style={styles.grow} />
    <Layout align="center" spacingHorizontal={7}>
      <CircleIcon icon={Bell} size="xl" />
      <Text type="label1" textAlign="center" spacingTop={5}>
        {title}
      </Text>
      <Text type="body2" textAlign="center" spacingTop={2} spacingBottom={5}>
        {subtitle}
      </Text>
      {children}
    </Layout>
    <View style={[styles.grow, { minHeight: usePriceAlertsListPadding() }]} />
  </ScrollView>
)

const styles = StyleSheet.create({ grow: { flexGrow: 1 } })
