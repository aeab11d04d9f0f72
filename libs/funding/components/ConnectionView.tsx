/*
 * Lays out one full-screen step: a bar on top, the logo with a heading in the middle and a foot
 * below. `footer` decides what the foot is: null or undefined gives a spinner with `waiting`, or
 * with the general connecting text if that is left out too. No state is kept here, so the caller
 * moves from step to step by passing other props.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading/LoadingSpinner'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

export interface ConnectionViewProps {
  /** Of the service that links the account. */
  logo: ReactNode
  /**
   * Goes into the bar, while `text` is the heading below the logo.
   */
  title: string
  text: string
  description?: string
  onBack?: () => void
  onClose?: () => void
  /** Absent while nobody can do anything but wait. */
  footer?: ReactNode
  /** What is waited for then. */
  waiting?: string
}

const Waiting = ({ text }: { text: string }) => (
  <Layout align="center" gap={4} role="status">
    <LoadingSpinner isLarge />
    <Text tone="neutral">{text}</Text>
  </Layout>
)

/** One of the steps by which an account elsewhere is linked. */
export const ConnectionView = ({
  logo,
  title,
  text,
  description,
  onBack,
  onClose,
  footer,
  waiting,
}: ConnectionViewProps) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar title={title} subtitle={t('Funding.deposit')} onBack={onBack} onClose={onClose} />
      }
      footer={footer ?? <Waiting text={waiting ?? t('Shared.connecting')} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout flex align="center" justify="center" gap={7} spacingHorizontal={7}>
          {logo}
          <Text type="heading4" textAlign="center" accessibilityRole="header">
            {text}
          </Text>
          {!!description && (
            <Text tone="neutral" textAlign="center">
              {description}
            </Text>
          )}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

/**
 * Lets short content fill the height of the scroll view, without which the centring would have no
 * room to work in; long content still grows and scrolls.
 */
const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
