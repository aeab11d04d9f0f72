/*
 * Draws an icon with a message and an optional description, either bare or inside a StateContainer
 * surface. The container form passes its message on to the plain one and its other props to the
 * surface, where `onPress` adds a button.
 */
import { useTranslation } from 'react-i18next'
import { CircleIcon, type CircleIconProps } from '@veltra/design/circle-icon'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { StateContainer, type StateContainerProps } from './StateContainer'

interface Message {
  icon?: CircleIconProps['icon']
  iconTone?: CircleIconProps['tone']
  copy?: string
}

export type ErrorStateProps = LayoutProps & Message & { description?: string }

/**
 * `props` are spread last, so a caller can replace the alignment and the role.
 */
const PlainErrorState = ({
  icon = Warning,
  iconTone = 'warning',
  copy,
  description,
  ...props
}: ErrorStateProps) => (
  <Layout align="center" justify="center" role="alert" {...props}>
    <CircleIcon icon={icon} size="xl" tone={iconTone} />
    <Text type="label1" tone={description ? 'primary' : 'neutral'} textAlign="center" spacingTop={5}>
      {copy}
    </Text>
    {!!description && (
      <Text type="body2" tone="neutral" textAlign="center" spacingTop={2}>
        {description}
      </Text>
    )}
  </Layout>
)

export type ErrorStateContainerProps = StateContainerProps & Message

/**
 * An empty `copy` gets the general title too, because of `||`. A missing icon or tone is passed on
 * as undefined, which lets the defaults of PlainErrorState apply.
 */
const ErrorStateContainer = ({ icon, iconTone, copy, ...props }: ErrorStateContainerProps) => {
  const { t } = useTranslation()
  return (
    <StateContainer {...props}>
      <PlainErrorState
        icon={icon}
        iconTone={iconTone}
        copy={copy || t('Components.emptyResult.title')}
        spacingVertical={5}
      />
    </StateContainer>
  )
}

/** Stands in place of what could not be loaded. */
export const ErrorState = Object.assign(PlainErrorState, { Container: ErrorStateContainer })
