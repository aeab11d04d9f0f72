import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@veltra/common-components/legacy'
import { Button } from '@veltra/design/button'
import { Divider } from '@veltra/design/divider'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { useThemeContext } from '@veltra/design/palette'
import { Text } from '@veltra/design/text'
import type { DocumentStatus } from '@veltra/onboarding/documents/documentStatus'
import type { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { DOCUMENT_ICONS, getTitle, StatusIcon } from './documentLook'
import { useDocumentError } from './useDocumentError'

const TEXTS = 'ONBOARDING.VERIFYING_DOCUMENTS'

/** How the review stands, but for a refusal, which has a reason. */
const LINES = {
  VERIFYING: { tone: 'neutral', text: 'VERIFYING_TITLE' },
  VERIFIED: { tone: 'positive', text: 'SUCCESS_TITLE' },
} as const

const useStatusLine = (status: DocumentStatus, errors: readonly string[], title: string) => {
  const { t } = useTranslation()
  const error = useDocumentError(errors, title)
  if (status === 'FAILED') return { tone: 'negative', text: error } as const
  const { tone, text } = LINES[status]
  return { tone, text: t(`${TEXTS}.${text}`) }
}

export interface DocumentItemViewProps {
  documentTypeKey: DocumentType
  documentTypeSubKey: number
  status: DocumentStatus
  /** Why it was refused, by the codes of the exchange. */
  errors: readonly string[]
  /** In place of how the review stands. */
  statusText?: string
  showRightIcon?: boolean
  onResubmit: () => void
}

export const DocumentItemView = ({
  documentTypeKey: type,
  documentTypeSubKey,
  status,
  errors,
  statusText,
  showRightIcon = true,
  onResubmit,
}: DocumentItemViewProps) => {
  const { t } = useTranslation()
  const { theme } = useThemeContext()
  const title = t(getTitle(type, documentTypeSubKey))
  const line = useStatusLine(status, errors, title)
  return (
    <View style={[styles.card, { borderColor: theme.selectorDivider }]}>
      <Layout horizontal justify="between" align="center">
        <Icon name={DOCUMENT_ICONS[type]} color="brandPrimary" size={30} />
        {showRightIcon && <StatusIcon status={status} />}
      </Layout>
      <Text type="label1">{title}</Text>
      <Text type="body2" tone={statusText ? 'neutral' : line.tone}>
        {statusText ?? line.text}
      </Text>
      {status === 'FAILED' && (
        <>
          <Divider spacingTop={2} />
          <Button size="md" emphasis="none" text={t(`${TEXTS}.RESUBMIT_TITLE`)} onPress={onResubmit} />
        </>
      )}
    </View>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 16, padding: spacing[5], gap: spacing[3] },
})
