import { useTranslation } from 'react-i18next'
import { dropSecondTap } from '@veltra/platform/secondTap'
import { CloseSmall } from '../icons/CloseSmall'
import { IconButton, type IconButtonProps } from './IconButton'

type DismissButtonProps = Omit<IconButtonProps, 'icon' | 'accessibilityLabel'>

/** Puts away what it stands on. The second of two taps then presses nothing that moves there. */
export const DismissButton = ({ onPress, ...props }: DismissButtonProps) => (
  <IconButton
    emphasis="none"
    tone="neutral"
    size="sm"
    {...props}
    icon={CloseSmall}
    accessibilityLabel={useTranslation().t('Shared.close')}
    onPress={event => {
      dropSecondTap()
      onPress?.(event)
    }}
  />
)
