import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useFlowControls } from '../hooks/useFlowControls'

interface WarningScreenProps {
  onAccept: () => void
  children: ReactNode
}

/** What the user has to know before the flow goes on. */
export const WarningScreen = ({ onAccept, children }: WarningScreenProps) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      header={<Screen.NavBar {...useFlowControls()} />}
      footer={<Button spacingHorizontal={5} text={t('Funding.iUnderstand')} onPress={onAccept} />}
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={6} spacingBottom={5} gap={4}>
          <Illustration name="warning" context="screen" />
          {children}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
