import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'

interface ChangeButtonProps {
  size?: 'sm' | 'xs'
  /** Left out where what stands around it takes the presses. */
  onPress?: () => void
}

/** Stands at the end of what can be chosen anew. */
export const ChangeButton = ({ size = 'sm', onPress }: ChangeButtonProps) => {
  const { t } = useTranslation()
  return <Button size={size} emphasis="medium" text={t('Shared.change')} onPress={onPress} />
}
