import { useTranslation } from 'react-i18next'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { DocumentStatus } from '@veltra/onboarding/documents/documentStatus'
import type { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { getTitle } from './documentLook'
import { useDocumentError } from './useDocumentError'

const BADGES = {
  VERIFYING: { tone: 'neutral', text: 'verifying' },
  FAILED: { tone: 'negative', text: 'failed' },
  VERIFIED: { tone: 'positive', text: 'verified' },
} as const

const DocumentStatusBadge = ({ status }: { status: DocumentStatus }) => {
  const { t } = useTranslation()
  const { tone, text } = BADGES[status]
  return (
    <Badge size="md" tone={tone} text={t(`Account.settings.accountDetails.verificationStatus.${text}`)} />
  )
}

interface DocumentCardProps {
  documentTypeKey: DocumentType
  documentTypeSubKey: number
  status: DocumentStatus
  /** Why it was refused, by the codes of the exchange. */
  errors: readonly string[]
}

/** How the review of a document stands, and why it was refused. */
export const DocumentCard = ({ documentTypeKey, documentTypeSubKey, status, errors }: DocumentCardProps) => {
  const { t } = useTranslation()
  const title = t(getTitle(documentTypeKey, documentTypeSubKey))
  const error = useDocumentError(errors, title)
  return (
    <Card accessible>
      <Layout gap={5}>
        <Layout horizontal align="center" justify="between" gap={3}>
          <Layout shrink>
            <Text type="heading5">{title}</Text>
          </Layout>
          <DocumentStatusBadge status={status} />
        </Layout>
        {status === 'FAILED' && <Text type="body2">{error}</Text>}
      </Layout>
    </Card>
  )
}
