/*
 * Shows an icon above a neutral line of text, in two forms. `EmptyState` draws just that and takes
 * layout props, while `EmptyState.Container` sets it inside a `StateContainer` and supplies a
 * translated text when there is no copy.
 */
import { useTranslation } from 'react-i18next'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Veltra } from '@veltra/design/icons/Veltra'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { StateContainer, type StateContainerProps } from './StateContainer'

export type EmptyStateProps = LayoutProps & { icon?: IconComponent; copy?: string }

/**
 * Layout props come last, so a caller can change the alignment or the gap. An undefined `icon`, as
 * the container may pass on, still gets the default.
 */
const PlainEmptyState = ({ icon = Veltra, copy, ...props }: EmptyStateProps) => (
  <Layout align="center" justify="center" gap={5} {...props}>
    <CircleIcon icon={icon} size="xl" />
    <Text type="label1" tone="neutral" textAlign="center">
      {copy}
    </Text>
  </Layout>
)

export type EmptyStateContainerProps = StateContainerProps & Pick<EmptyStateProps, 'icon' | 'copy'>

const EmptyStateContainer = ({ icon, copy, ...props }: EmptyStateContainerProps) => {
  // An empty `copy` gets the translated text too, whereas the plain form shows whatever it is
  // given.
  const { t } = useTranslation()
  return (
    <StateContainer {...props}>
      <PlainEmptyState icon={icon} copy={copy || t('Components.emptyResult.title')} spacingVertical={5} />
    </StateContainer>
  )
}

/** Stands in a list or a search that has nothing to show. */
export const EmptyState = Object.assign(PlainEmptyState, { Container: EmptyStateContainer })
