import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface AccessToAndSuggestionsProps {
  accessTo?: readonly string[]
  suggestions?: string
}

/** What a tier opens, and what to do for more. */
export const AccessToAndSuggestions = ({ accessTo, suggestions }: AccessToAndSuggestionsProps) => {
  const { t } = useTranslation()
  if (!accessTo) return null
  const lines = [t('Account.settings.accountDetails.accessTo.title'), ...accessTo]
  return (
    <Layout align="center">
      {lines.map(line => (
        <Text key={line} type="body2" tone="neutral" textAlign="center">
          {line}
        </Text>
      ))}
      {suggestions && (
        <Text type="body2" tone="neutral" textAlign="center" spacingTop={7}>
          {suggestions}
        </Text>
      )}
    </Layout>
  )
}
