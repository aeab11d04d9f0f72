import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Container, type ContainerProps } from '@veltra/design/container'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Veltra } from '@veltra/design/icons/Veltra'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

export type EmptyStateProps = LayoutProps & { icon?: IconComponent; copy?: string }

const PlainEmptyState = ({ icon = Veltra, copy, ...props }: EmptyStateProps) => (
  <Layout align="center" justify="center" gap={5} {...props}>
    <CircleIcon icon={icon} size="xl" />
    <Text type="label1" tone="neutral" textAlign="center">
      {copy}
    </Text>
  </Layout>
)

export type EmptyStateContainerProps = Omit<ContainerProps, 'children'> & {
  /** The slice of a container that the list draws piece by piece. */
  containerType?: 'Top' | 'Mid' | 'Bottom'
  icon?: IconComponent
  copy?: string
  /** Shows a button that resets what hides the content. */
  onPress?: () => void
  buttonCopy?: string
}

const EmptyStateContainer = ({
  containerType,
  icon,
  copy,
  onPress,
  buttonCopy,
  ...props
}: EmptyStateContainerProps) => {
  const { t } = useTranslation()
  const Surface = containerType ? Container[containerType] : Container
  return (
    <Surface paddingSize="md" {...props}>
      <PlainEmptyState icon={icon} copy={copy || t('Components.emptyResult.title')} spacingVertical={5} />
      {onPress && (
        <Button
          emphasis="medium"
          size="md"
          spacingTop={5}
          text={buttonCopy || t('Components.emptyResult.reset')}
          onPress={onPress}
        />
      )}
    </Surface>
  )
}

/** Stands in a list or a search that has nothing to show. */
export const EmptyState = Object.assign(PlainEmptyState, { Container: EmptyStateContainer })
