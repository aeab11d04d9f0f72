import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { Button } from '@veltra/design/button'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import {
  isDeclarationRequiredInCountry,
  MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES,
} from '@veltra/user-account/marginEligibility/sentences'

interface DeclarationFormProps {
  country: string
  isLoading: boolean
  hasFailed: boolean
  onSubmit: (sentence: string) => void
  onCancel: () => void
}

/** Takes the user's declaration, which counts only letter for letter. */
export const DeclarationForm = ({
  country,
  isLoading,
  hasFailed,
  onSubmit,
  onCancel,
}: DeclarationFormProps) => {
  const { t } = useTranslation()
  const [sentence, setSentence] = useState('')
  const sentences = isDeclarationRequiredInCountry(country)
    ? MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES[country]
    : undefined
  const hint = sentences && t('marginEligibilityDeclaration.placeholder', sentences)
  const isAccepted = Object.values<string>(sentences ?? {}).includes(sentence)

  const submit = () => {
    onSubmit(sentence)
    Keyboard.dismiss()
  }
  return (
    <Layout gap={4}>
      <Text type="body1">{t('marginEligibilityDeclaration.inputTitle')}</Text>
      <TextInput
        multiline
        autoComplete="off"
        autoCorrect={false}
        autoCapitalize="characters"
        accessibilityLabel={t('marginEligibilityDeclaration.inputTitle')}
        placeholder={hint}
        // The placeholder is gone with the first letter.
        helperText={sentence ? hint : undefined}
        readOnly={isLoading}
        value={sentence}
        onChange={setSentence}
        error={hasFailed ? t('marginEligibilityDeclaration.error') : undefined}
      />
      <Button
        text={t('marginEligibilityDeclaration.confirm')}
        isBinding
        disabled={!isAccepted}
        loading={isLoading}
        onPress={submit}
      />
      <Button
        emphasis="medium"
        text={t('marginEligibilityDeclaration.cancel')}
        disabled={isLoading}
        onPress={onCancel}
      />
    </Layout>
  )
}
