import { useTranslation } from 'react-i18next'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { Checkbox } from '@veltra/design/checkbox'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface AutoEarnSelectionItemProps {
  title: string
  description: string
  eligibleAssetsCount: number
  selected: boolean
  onToggle: () => void
}

/** A source of rewards that the user can leave out. */
export const AutoEarnSelectionItem = ({ selected, onToggle, ...item }: AutoEarnSelectionItemProps) => {
  const { t } = useTranslation()
  const { title, description, eligibleAssetsCount } = item
  return (
    <Card
      selected={selected}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected }}
      onPress={onToggle}
    >
      <Layout horizontal align="center" justify="between" gap={3} spacingBottom={3}>
        <Text type="heading5">{title}</Text>
        <Checkbox selected={selected} />
      </Layout>
      <Text type="body2" tone="neutral" spacingBottom={4}>
        {description}
      </Text>
      <Badge
        size="md"
        tone="neutral"
        alignSelf="start"
        text={t('autoEarn.agreeToAutoEarnRewardsProgram.eligibleAssetsCount', { count: eligibleAssetsCount })}
      />
    </Card>
  )
}
