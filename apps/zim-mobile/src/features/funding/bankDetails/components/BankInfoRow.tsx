import { useTranslation } from 'react-i18next'
import { useCopyToClipboard } from '@veltra/common-components/hooks/useCopyToClipboard'
import { DashedText } from '@veltra/common-components/info-rows/DashedText'
import { IconButton } from '@veltra/design/icon-button'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Copy } from '@veltra/design/icons/Copy'
import { CopySuccess } from '@veltra/design/icons/CopySuccess'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

export interface BankInfoRowProps {
  title: string
  /** Without one there is no row. */
  value?: string | null
  /** Shows when the title is pressed. */
  explanation?: string
  Icon?: IconComponent
}

const CopyButton = ({ title, value }: { title: string; value: string }) => {
  const { t } = useTranslation()
  const { isCopied, onPress } = useCopyToClipboard({ value })
  return (
    <IconButton
      size="sm"
      emphasis="medium"
      icon={isCopied ? CopySuccess : Copy}
      tone={isCopied ? 'positive' : 'neutral'}
      accessibilityLabel={`${t(isCopied ? 'Shared.copied' : 'Shared.copy')}: ${title}`}
      onPress={() => void onPress()}
    />
  )
}

/** A detail that people type or paste at their bank. */
export const BankInfoRow = ({ title, value, explanation, Icon }: BankInfoRowProps) => {
  const { navigate } = useNavigation()
  if (!value) return null
  return (
    <Layout horizontal align="center" gap={4}>
      <Layout flex gap={1}>
        <DashedText
          showDashes={!!explanation}
          onPress={explanation ? () => navigate(Routes.ExplanationPanel, { title, explanation }) : undefined}
        >
          {title}
        </DashedText>
        <Layout horizontal align="center" gap={2}>
          <Layout shrink>
            <Text type="body2" tone="neutral">
              {value}
            </Text>
          </Layout>
          {Icon && <Icon size="sm" tone="warning" />}
        </Layout>
      </Layout>
      <CopyButton title={title} value={value} />
    </Layout>
  )
}
