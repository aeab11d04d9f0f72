import type { ReactNode } from 'react'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import { FaceContext } from '@veltra/design/touchable/FaceContext'
import { buildConfig } from '@veltra/framework/buildConfig'
import { ChangeButton } from './ChangeButton'

type ChoiceCardProps = SpacingProps & {
  icon: ReactNode
  title: string
  details?: string
  /** For details that are a sentence. Those that tell one account from another are cut in their middle. */
  wrap?: boolean
  changeSize?: 'sm' | 'xs'
  onPress?: () => void
}

/** What has been chosen, and can be chosen anew by a press anywhere on it. */
export const ChoiceCard = ({
  icon,
  title,
  details,
  wrap = false,
  changeSize,
  onPress,
  ...spacing
}: ChoiceCardProps) => (
  <Card accessible={!buildConfig.E2E_MODE} onPress={onPress} {...spacing}>
    <Layout horizontal align="center" gap={5}>
      {icon}
      <Layout flex>
        <Text numberOfLines={1}>{title}</Text>
        {!!details && (
          <Text type="body2" tone="neutral" numberOfLines={wrap ? undefined : 1} ellipsizeMode="middle">
            {details}
          </Text>
        )}
      </Layout>
      <FaceContext value>
        <ChangeButton size={changeSize} />
      </FaceContext>
    </Layout>
  </Card>
)
