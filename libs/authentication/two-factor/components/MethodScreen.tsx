import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { ListState } from '@veltra/common-components/list-state/ListState'
import { Foundation } from '@veltra/design/Foundation'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { Screen } from '@veltra/design/screen'
import type { useMainFactors } from '../useMainFactors'

interface MethodScreenProps {
  title: string
  onBack: () => void
  main: ReturnType<typeof useMainFactors>
  /** Why the user should go over to another method. */
  warning?: string
  /** Adds another one. Waits for the list, which tells whether the user has anything to confirm with. */
  footer?: ReactNode
  children: ReactNode
}

/** Where the user manages second factors of one kind. */
export const MethodScreen = ({ title, onBack, main, warning, footer, children }: MethodScreenProps) => {
  const hasFailed = main.status === 'failed'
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
