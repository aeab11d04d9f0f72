import { useState } from 'react'
import { Button } from '@veltra/design/button'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useUpdateTwoFactorConfiguration } from '../mutations'
import { useReloadSecurity } from '../useReloadSecurity'

export const MAX_DESCRIPTION_LENGTH = 255

export interface Edit2FADescriptionProps {
  id: string
  description?: string
  onPressSaveSuccess: () => void
  onPressSaveError: (error: unknown) => void
  translations: {
    text: string
    descriptionLabel: string
    saveButtonText: string
    getDescriptionLengthError: (length: number, maximum: number) => string
  }
}

/** Lets the user name a second factor. Stands in a sheet of the app. */
export const Edit2FADescription = ({
  id,
  onPressSaveSuccess,
  onPressSaveError,
  translations,
  ...props
}: Edit2FADescriptionProps) => {
  const [description, setDescription] = useState(props.description ?? '')
  const [error, setError] = useState('')
  const reload = useReloadSecurity()
  const { mutate, isPending } = useUpdateTwoFactorConfiguration({
    onSuccess: () => {
      reload()
      onPressSaveSuccess()
    },
    onError: onPressSaveError,
  })

  const save = () => {
    if (!description || isPending) return
    const isTooLong = description.length > MAX_DESCRIPTION_LENGTH
    setError(
      isTooLong ? translations.getDescriptionLengthError(description.length, MAX_DESCRIPTION_LENGTH) : '',
    )
    if (!isTooLong) mutate({ id, variant: 'main', description })
  }

  return (
    <Layout gap={5}>
      <Text tone="neutral">{translations.text}</Text>
      <TextInput
        multiline
        label={translations.descriptionLabel}
        value={description}
        onChange={setDescription}
        error={error}
        // With "submit" alone, browsers begin another line.
        submitBehavior="blurAndSubmit"
        onSubmitEditing={save}
        testID="edit2FADescription.descriptionTextInput"
      />
      <Button
        size="lg"
        text={translations.saveButtonText}
        disabled={!description}
        loading={isPending}
        onPress={save}
      />
    </Layout>
  )
}
