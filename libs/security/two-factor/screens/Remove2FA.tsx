import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useRemoveTwoFactorConfiguration } from '../queries'
import { useWithStepUp, type StepUpReturn } from '../useWithStepUp'

export interface Remove2FAProps extends StepUpReturn {
  id: string
  name?: string
  description?: string
  onPressRemoveSuccess: () => void
  onPressRemoveError: (error: unknown) => void
  translations: { text: string; nameLabel?: string; descriptionLabel?: string; removeButtonText: string }
}

interface DetailProps {
  label?: string
  value?: string
  testID: string
}

const Detail = ({ label, value, testID }: DetailProps) =>
  label &&
  value && (
    <Layout>
      <Text type="body2" tone="neutral" testID={testID}>
        {label}
      </Text>
      <Text>{value}</Text>
    </Layout>
  )

/** Removes a second factor, once the user has confirmed who they are. Stands in a sheet of the app. */
export const Remove2FA = ({
  id,
  name,
  description,
  onPressRemoveSuccess,
  onPressRemoveError,
  translations,
  ...props
}: Remove2FAProps) => {
  const { mutate, isPending } = useRemoveTwoFactorConfiguration({
    onSuccess: onPressRemoveSuccess,
    onError: onPressRemoveError,
  })
  const remove = useWithStepUp({
    ...props,
    run: stepUp => mutate({ variant: 'main', tfaId: id, stepUpToken: stepUp?.token }),
  })
  return (
    <Layout gap={5}>
      <Text tone="neutral">{translations.text}</Text>
      <Detail label={translations.nameLabel} value={name} testID="remove2FA.nameLabel" />
      <Detail label={translations.descriptionLabel} value={description} testID="remove2FA.descriptionLabel" />
      <Button
        size="lg"
        tone="negative"
        emphasis="medium"
        text={translations.removeButtonText}
        loading={isPending}
        onPress={remove}
      />
    </Layout>
  )
}
