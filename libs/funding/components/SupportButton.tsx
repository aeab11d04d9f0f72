import { useTranslation } from 'react-i18next'
import { IconButton } from '@veltra/design/icon-button'
import { QuestionMarkCircle } from '@veltra/design/icons/QuestionMarkCircle'

/** Stands in the bars of funding, for who needs help on the way. */
export const SupportButton = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <IconButton
      icon={QuestionMarkCircle}
      tone="neutral"
      emphasis="none"
      size="md"
      accessibilityLabel={t('COMMON.SUPPORT')}
      testID="Support"
      onPress={onPress}
    />
  )
}
