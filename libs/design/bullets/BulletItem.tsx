/*
 * Draws one point of a list: a dot or the caller's icon, and beside it a body with an optional
 * heading above. The heading also decides how the body looks, since without one the body is the
 * main text of the point.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Layout } from '../layout'
import { Text, type TextTone } from '../text'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'

/**
 * No tone at all counts as not inverted and gets the purple tint. The theme plays no part here.
 */
export const useBulletStyle = (tone?: TextTone) => ({
  color: tone === 'inverted' ? color.grey[50] : color.purple['opacity-16'],
})

export const BulletDot = ({ tone = 'neutral' }: { tone?: TextTone }) => (
  <View style={[styles.dot, { backgroundColor: useBulletStyle(tone).color }]} />
)

export type BulletItemProps = {
  body: string
  heading?: string
  /** Shown in place of the dot. */
  icon?: ReactNode
  tone?: TextTone
}

/**
 * An empty heading counts as none: the body then takes the primary tone and the minimum height
 * instead of the gap above it. A null icon falls back to the dot, just as a missing one does.
 */
export const BulletItem = ({ body, heading, icon, tone }: BulletItemProps) => (
  <Layout horizontal gap={5}>
    {icon ?? <BulletDot tone={tone} />}
    <Layout flex>
      {!!heading && <Text type="heading3">{heading}</Text>}
      <Layout horizontal align="center" style={!heading && styles.body}>
        <Text type="body1" tone={heading ? 'neutral' : 'primary'} spacingTop={heading ? 2 : undefined}>
          {body}
        </Text>
      </Layout>
    </Layout>
  </Layout>
)

const styles = StyleSheet.create({
  dot: {
    width: spacing[4],
    height: spacing[4],
    marginTop: spacing[3],
    borderRadius: borderRadius.round,
  },
  // Centres a single line beside the dot.
  body: { minHeight: 28 },
})
