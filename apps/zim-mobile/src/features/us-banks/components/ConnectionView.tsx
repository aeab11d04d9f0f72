import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { PlaidSvg } from '@veltra/common-components/brand-marks'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading/LoadingSpinner'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

interface ConnectionViewProps {
  title: string
  text: string
  onBack?: () => void
  onClose?: () => void
  /** Absent while nobody can do anything but wait. */
  footer?: ReactNode
}

const Waiting = () => {
  const { t } = useTranslation()
  return (
    <Layout align="center" gap={4} role="status">
      <LoadingSpinner />
      <Text tone="neutral">{t('Shared.connecting')}</Text>
    </Layout>
  )
}

/** One of the steps by which a bank is linked. */
export const ConnectionView = ({
  title,
  text,
  onBack,
  onClose,
  footer = <Waiting />,
}: ConnectionViewProps) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar title={title} subtitle={t('Funding.deposit')} onBack={onBack} onClose={onClose} />
      }
      footer={footer}
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout flex align="center" justify="center" gap={7} spacingHorizontal={7}>
          <PlaidSvg size={72} />
          <Text type="heading4" textAlign="center">
            {text}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
