import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Ends a deposit that is on its way. `actions` stand below the button that leaves it. */
export const InitiatedView = ({ children, actions }: { children: ReactNode; actions?: ReactNode }) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          <Button text={t('Shared.done')} onPress={useNavigation().closeFlow} />
          {actions}
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout grow align="center" justify="center" gap={5}>
          {children}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: Foundation.spacing[6] } })
