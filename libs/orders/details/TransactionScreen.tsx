import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Toast } from '@veltra/common-components/toast'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { spacing } from '@veltra/design/tokens/metrics'
import { DetailNavBar } from './DetailNavBar'

interface TransactionScreenProps {
  /** Exchange codes. */
  base?: string
  quote?: string
  /** The symbol of a future. */
  instrument?: string
  /** Says in a few words what the screen is about. */
  summary?: ReactNode
  /** The facts. */
  children: ReactNode
}

/** Something that is over: an order, a position or a trade. */
export const TransactionScreen = ({ base, quote, instrument, summary, children }: TransactionScreenProps) => (
  <Screen isModal>
    <DetailNavBar base={base} quote={quote} instrument={instrument} />
    <Layout spacingHorizontal={6}>{summary}</Layout>
    <ScrollView bounces={false} style={styles.fill} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <Toast.Modal />
  </Screen>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, padding: spacing[6] },
})
