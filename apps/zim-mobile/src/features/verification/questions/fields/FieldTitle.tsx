import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { RichText } from './RichText'

interface FieldTitleProps {
  text: string
  /** Shows below where there is such a text. */
  subtitleKey: string
  values?: Record<string, string>
}

export const FieldTitle = ({ text, subtitleKey, values }: FieldTitleProps) => {
  const { i18n } = useTranslation()
  return (
    <Layout gap={3}>
      <Text type="heading3">{text}</Text>
      {i18n.exists(subtitleKey) && <RichText textKey={subtitleKey} values={values} />}
    </Layout>
  )
}
