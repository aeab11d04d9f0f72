/*
 * Frames a screen for one kind of second factor: navigation bar, optional warning, explanation,
 * then the list passed as children. The state of the main factors steers two places on its own: a
 * failed status swaps the children for the error state, and the footer appears once there is data.
 */
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { ListState } from '@veltra/common-components/list-state/ListState'
import { Foundation } from '@veltra/design/Foundation'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import type { useMainFactors } from '../useMainFactors'
import { TextWithLink } from './TextWithLink'

interface MethodScreenProps {
  onBack: () => void
  /**
   * Both parts are used: the status decides whether the children show, and the query feeds
   * ListState and the footer.
   */
  main: ReturnType<typeof useMainFactors>
  translations: {
    title: string
    text: string
    /**
     * Used only when help is given too; otherwise the text stands without a link.
     */
    learnMoreLink?: string
    /** Why the user should go over to another method. */
    warningNotificationText?: string
  }
  /** Where the link after the text leads. */
  help?: Pick<ComponentProps<typeof TextWithLink>, 'page' | 'testID'>
  /** Adds another one. Waits for the list, which tells whether the user has anything to confirm with. */
  footer?: ReactNode
  /**
   * Also rendered while the list is still loading, so they have to cope with that state
   * themselves.
   */
  children: ReactNode
}

/** Where the user manages second factors of one kind. */
export const MethodScreen = ({ onBack, main, translations, help, footer, children }: MethodScreenProps) => {
  const { title, text, learnMoreLink = '', warningNotificationText: warning } = translations
  const hasFailed = main.status === 'failed'
  // Only undefined counts as unknown. An account with no factors at all has an empty list, and the
  // footer shows.
  const isKnown = main.query.data !== undefined
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={title} onBack={onBack} />}
      footer={isKnown && footer && <Layout spacingHorizontal={5}>{footer}</Layout>}
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout gap={5}>
          {warning && <Notification tone="warning" icon={Warning} text={warning} />}
          {help ? (
            <TextWithLink {...help} text={text} link={learnMoreLink} />
          ) : (
            <Text type="body2" tone="neutral">
              {text}
            </Text>
          )}
          {hasFailed ? (
            <ListState of={main.query} empty="">
              {() => null}
            </ListState>
          ) : (
            children
          )}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
