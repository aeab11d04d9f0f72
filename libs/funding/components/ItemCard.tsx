/*
 * Draws one choice as a card with title, tags and an optional hint, and hands the whole item back
 * on a press. It doesn't remember the choice: `selected` comes from the caller.
 */
import type { ReactNode } from 'react'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { FundingSDKListItem } from '../methods/types'

interface ItemCardProps {
  item: FundingSDKListItem
  icon?: ReactNode
  /** Stands at the end of the card. */
  hint?: ReactNode
  selected?: boolean
  onPress: (item: FundingSDKListItem) => void
}

/** A method or a network, with the short facts by which people choose it. */
export const ItemCard = ({ item, icon, hint, selected, onPress }: ItemCardProps) => {
  const { itemTitle = '', itemTags } = item
  // Empty tags are dropped once for both uses: "1%", "" and "5 min" become two badges and the
  // spoken hint "1%, 5 min". If none is left, the row goes too, so no gap stays below the title.
  // Tags serve as keys, so they have to differ within an item.
  const tags = itemTags.filter(Boolean)
  return (
    <Card
      accessible={!buildConfig.E2E_MODE}
      accessibilityLabel={itemTitle}
      accessibilityHint={tags.join(', ')}
      selected={selected}
      onPress={() => onPress(item)}
    >
      <Layout horizontal align="center" justify="between">
        <Layout shrink gap={4}>
          <Layout horizontal align="center" gap={4}>
            {icon}
            <Layout shrink>
              <Text type="heading5" accessibilityRole="text" aria-level={undefined}>
                {itemTitle}
              </Text>
            </Layout>
          </Layout>
          {tags.length > 0 && (
            <Layout horizontal wrap gap={3}>
              {tags.map(tag => (
                <Badge key={tag} tone="neutral" text={tag} />
              ))}
            </Layout>
          )}
        </Layout>
        {hint}
      </Layout>
    </Card>
  )
}
