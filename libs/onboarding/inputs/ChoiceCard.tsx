import { StyleSheet } from 'react-native'
import { Card, type CardProps } from '@veltra/design/card'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface ChoiceCardProps extends Pick<CardProps, 'groupPosition' | 'onPress'> {
  /** What is chosen here, for those who can't see it. */
  name: string
  text?: string
  icon: IconComponent
}

/** Shows what is chosen, and leads to where it is changed. */
export const ChoiceCard = ({ name, text, icon: Icon, ...props }: ChoiceCardProps) => (
  <Card {...props} paddingSize="sm" accessibilityLabel={[name, text].filter(Boolean).join(', ')}>
    <Layout horizontal align="center" gap={4} style={styles.row}>
      <Layout flex>
        <Text>{text}</Text>
      </Layout>
      <Icon size="sm" tone="neutral" />
    </Layout>
  </Card>
)

/** As high as the fields around it. */
const styles = StyleSheet.create({ row: { minHeight: 32 } })
