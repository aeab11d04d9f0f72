import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface PortfolioSectionHeaderProps {
  title: ReactNode
  /** Shown at the end of the row. */
  rightActionButton?: ReactNode
  testID?: string
  /** For a caller who draws the surface. */
  noContainer?: boolean
}

/** The title above the rows of a section. */
export const PortfolioSectionHeader = ({
  title,
  rightActionButton,
  testID,
  noContainer = false,
}: PortfolioSectionHeaderProps) => {
  const row = (
    <Layout horizontal flex align="center" justify="between" spacingBottom={3} style={styles.row}>
      <View style={styles.title}>
        <Text type="label2" tone="neutral" testID={addTestID(testID)}>
          {title}
        </Text>
      </View>
      {rightActionButton}
    </Layout>
  )
  if (noContainer) return row
  return (
    <Container.Top spacingHorizontal={3} spacingTop={3} paddingSize="md">
      {row}
    </Container.Top>
  )
}

const styles = StyleSheet.create({ row: { minHeight: 28 }, title: { maxWidth: '70%' } })
