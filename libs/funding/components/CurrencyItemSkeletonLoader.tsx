/*
 * Draws grey shapes in the places where the loaded card has its icon, title, description and
 * badges. Spacing props go to the card, so it can take the same place in a list.
 */
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import type { BadgeSize } from '@veltra/design/badge/useZimBadgeStyle'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'

/**
 * One for each fact the loaded item can show as a badge: waiting time, fee and limit.
 */
const BADGES = [0, 1, 2]

/** A `FundingMethodItem` while it loads. */
export const CurrencyItemSkeletonLoader = ({
  badgeSize = 'md',
  ...spacing
}: SpacingProps & { badgeSize?: BadgeSize }) => (
  <Card {...spacing}>
    <Layout gap={4}>
      <Layout horizontal align="center" gap={4}>
        <SkeletonLoader.CircleIcon />
        <SkeletonLoader width={70} height={20} />
      </Layout>
      <SkeletonLoader width={200} height={20} />
      <SkeletonLoader width={120} height={20} />
      <Layout horizontal gap={3}>
        {BADGES.map(badge => (
          <SkeletonLoader.Badge key={badge} width={50} size={badgeSize} />
        ))}
      </Layout>
    </Layout>
  </Card>
)
