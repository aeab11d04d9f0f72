import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'

export const ContentBody = ({ children }: { children: ReactNode }) => (
  <Screen.ScrollView showsVerticalScrollIndicator={false} bounces={false}>
    <Layout align="center" spacingHorizontal={7}>
      {children}
    </Layout>
  </Screen.ScrollView>
)
