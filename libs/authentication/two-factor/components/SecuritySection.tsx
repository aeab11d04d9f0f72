import { memo, type ReactNode } from 'react'
import { Text } from '@veltra/design/text'

/** A titled group of rows. */
export const SecuritySection = memo(({ title, children }: { title: string; children?: ReactNode }) => (
  <>
    <Text type="label2" tone="neutral" accessibilityRole="header">
      {title}
    </Text>
    {children}
  </>
))
