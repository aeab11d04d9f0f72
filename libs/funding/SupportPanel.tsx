import type { ComponentType, ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

export interface SupportPanelProps {
  onHelpCenterPress: () => void
  onChatPress: () => void
  isChatOpening?: boolean
  /** What the panel is drawn into. */
  sheet: ComponentType<{ footer: ReactNode; accessibilityLabel?: string; children: ReactNode }>
}

/** The ways to help from the screens of funding. */
export const SupportPanel = ({
  onHelpCenterPress,
  onChatPress,
  isChatOpening = false,
  sheet: Sheet,
}: SupportPanelProps) => {
  const { t } = useTranslation()
  return (
    <Sheet
      accessibilityLabel={t('SUPPORT.TITLE')}
      footer={
        <Layout gap={4}>
          <Button emphasis="medium" text={t('SUPPORT.HELP_CENTER_BUTTON')} onPress={onHelpCenterPress} />
          <Button
            emphasis="medium"
            text={t('SUPPORT.CHAT_BUTTON')}
            loading={isChatOpening}
            onPress={onChatPress}
          />
        </Layout>
      }
    >
      <Layout align="center" gap={2}>
        <Text type="heading5" accessibilityRole="header" textAlign="center">
          {t('SUPPORT.TITLE')}
        </Text>
        <Text type="body2" tone="neutral" textAlign="center" spacingBottom={3}>
          {t('SUPPORT.SUBTITLE')}
        </Text>
      </Layout>
    </Sheet>
  )
}
