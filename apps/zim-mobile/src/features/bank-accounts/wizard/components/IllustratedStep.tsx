import type { ComponentProps, ReactNode } from 'react'
import { IllustratedText } from '@veltra/common-components/illustration'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'

type IllustratedStepProps = ComponentProps<typeof IllustratedText> & {
  /** The buttons that lead on. */
  children: ReactNode
}

/** A step on the way to a bank account, which only tells something. */
export const IllustratedStep = ({ children, ...text }: IllustratedStepProps) => (
  <Screen
    scrollable
    header={<Screen.NavBar onBack={useNavigation().goBack} />}
    footer={
      <Layout gap={3} spacingHorizontal={5}>
        {children}
      </Layout>
    }
  >
    <Screen.ScrollView>
      <IllustratedText {...text} />
    </Screen.ScrollView>
  </Screen>
)
