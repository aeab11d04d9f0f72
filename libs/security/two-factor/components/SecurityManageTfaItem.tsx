/*
 * Draws a row with an icon, a title, an optional text and an optional control at the end. It is
 * memoized, so it renders again only when one of its props is no longer the identical value.
 */
import { memo, type ReactElement } from 'react'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface SecurityManageTfaItemProps {
  icon: IconComponent
  title: string
  /**
   * When missing or empty, its line is left out and the title stands alone.
   */
  text?: string
  /** Stands at the end of the row. */
  actionIconButton?: ReactElement
}

/** One of the account's second factors. */
export const SecurityManageTfaItem = memo(
  ({ icon, title, text, actionIconButton }: SecurityManageTfaItemProps) => (
    <Layout horizontal align="center" justify="between" gap={3}>
      <Layout horizontal align="center" gap={3} shrink>
        <CircleIcon icon={icon} size="md" tone="primary" />
        <Layout shrink>
          <Text type="label1">{title}</Text>
          {text && (
            <Text type="body2" tone="neutral">
              {text}
            </Text>
          )}
        </Layout>
      </Layout>
      {actionIconButton}
    </Layout>
  ),
)
