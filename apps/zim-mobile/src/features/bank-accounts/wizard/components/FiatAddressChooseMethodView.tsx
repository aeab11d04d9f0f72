import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useIsWithdrawalsOrchestrationEnabled } from '@veltra/funding/withdrawals/orchestration'
import { groupMethods } from '../groupMethods'
import { FiatMethodCard } from './FiatMethodCard'
import { WithdrawalOrchestrationCard } from './WithdrawalOrchestrationCard'

interface FiatAddressChooseMethodViewProps {
  assetId: string
  isFiat: boolean
  /** In their order. */
  methods: readonly WithdrawalMethod[]
  assetFormatter: Pick<NumberFormatter, 'formatToParts'>
  handleRowPress: (method: WithdrawalMethod) => void
  handleWORowPress: (method: WithdrawalMethod) => void
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Layout gap={4}>
    <Text type="label2" tone="neutral">
      {title}
    </Text>
    {children}
  </Layout>
)

export const FiatAddressChooseMethodView = ({
  assetId,
  isFiat,
  methods,
  assetFormatter,
  handleRowPress,
  handleWORowPress,
}: FiatAddressChooseMethodViewProps) => {
  const { t } = useTranslation()
  const isOrchestrated = useIsWithdrawalsOrchestrationEnabled(isFiat)
  const {
    orchestrated: [recommended],
    others,
  } = groupMethods(methods)

  const drawCards = (shown: readonly WithdrawalMethod[]) =>
    shown.map(method => (
      <FiatMethodCard
        key={method.id ?? method.name}
        assetId={assetId}
        method={method}
        formatter={assetFormatter}
        handleRowPress={handleRowPress}
      />
    ))

  if (!recommended || !isOrchestrated) return <Layout gap={4}>{drawCards(methods)}</Layout>
  return (
    <Layout gap={6}>
      <Section title={t('Funding.recommended')}>
        <WithdrawalOrchestrationCard method={recommended} handleRowPress={handleWORowPress} />
      </Section>
      {others.length > 0 && <Section title={t('Funding.otherMethods')}>{drawCards(others)}</Section>}
    </Layout>
  )
}
