import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Container, type ContainerProps } from '@veltra/design/container'

export type StateContainerProps = ContainerProps & {
  /** The slice of a container that the list draws piece by piece. */
  containerType?: 'Top' | 'Mid' | 'Bottom'
  /** Shows a button that resets what hides the content, or loads it again. */
  onPress?: () => void
  buttonCopy?: string
}

/** The surface on which a screen says that there is nothing to show. */
export const StateContainer = ({
  containerType,
  onPress,
  buttonCopy,
  children,
  ...props
}: StateContainerProps) => {
  const { t } = useTranslation()
  const Surface = containerType ? Container[containerType] : Container
  return (
    <Surface paddingSize="md" {...props}>
      {children}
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
