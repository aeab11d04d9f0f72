import { Trans } from 'react-i18next'
import { Text } from '@veltra/design/text'

interface RichTextProps {
  textKey: string
  values?: Record<string, string>
}

/** Explains a question or a choice; what the text marks as strong stands out. */
export const RichText = ({ textKey, values }: RichTextProps) => (
  <Text type="body1" tone="neutral">
    <Trans i18nKey={textKey} values={values} components={{ strong: <Text type="body1" tone="brand" /> }} />
  </Text>
)
