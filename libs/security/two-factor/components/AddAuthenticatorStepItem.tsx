/*
 * Lays out one numbered step of a set-up guide: the number as a badge, with a title, a text and
 * perhaps a link beside it.
 */
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

export interface AddAuthenticatorStepTexts {
  title: string
  text: string
  /**
   * Shows only together with onPressLink. With just one of the two, the step has no link.
   */
  linkText?: string
}

interface AddAuthenticatorStepItemProps {
  number: number
  /**
   * Optional, since a step may have nothing to lead to.
   */
  onPressLink?: () => void
  translations: AddAuthenticatorStepTexts
}

export const AddAuthenticatorStepItem = ({
  number,
  onPressLink,
  translations,
}: AddAuthenticatorStepItemProps) => (
  <Layout horizontal align="start" gap={4}>
    <Badge size="lg" text={String(number)} />
    <Layout shrink align="start" gap={1}>
      <Text type="label1">{translations.title}</Text>
      <Text type="body2" tone="neutral">
        {translations.text}
      </Text>
      {translations.linkText && onPressLink && (
        <Text
          type="label1"
          tone="brand"
          accessibilityRole="link"
          textDecorationLine="underline"
          onPress={onPressLink}
        >
          {translations.linkText}
        </Text>
      )}
    </Layout>
  </Layout>
)
