import { useTranslation } from 'react-i18next'
import type { TfaMethod } from '@veltra/api/enumerations'
import { Button } from '@veltra/design/button'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Opens the other methods that the user may answer with. */
export const OtherTFALink = ({ method }: { method: TfaMethod }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <Button
      emphasis="none"
      alignSelf="start"
      text={t('Tfa.other2FAOptionsButton')}
      onPress={() => navigate('TFAMethods', { currentMethod: method })}
    />
  )
}
