import { Trans } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Text } from '@veltra/design/text'
import { openSupportService } from '@veltra/support/openSupportService'

/** The articles in the order of their links, each with what a press on it is called. */
const ARTICLES = [
  ['On-Chain', config.VELTRA_ONCHAIN_ARTICLE_ID],
  ['Elegibility criteria', config.VELTRA_ELEGIBILITY_CRITERIA_ARTICLE_ID],
  ['Opt in rewards', config.VELTRA_OPTIN_REWARDS_ARTICLE_ID],
  ['ETH faq', config.VELTRA_ETH_STAKING_ARTICLE_ID],
  ['FLOW faq', config.VELTRA_FLOW_STAKING_ARTICLE_ID],
] as const

const LINKS = ARTICLES.map(([name, id]) => (
  <Text
    key={name}
    type="body2"
    tone="brand"
    accessibilityRole="link"
    onPress={() => {
      trackEvent(`What is Staking: ${name} Pressed`)
      if (id) void openSupportService.openArticle(id)
    }}
  />
))

/** Where the help centre answers what users ask about staking. */
export const StakingQuestions = () => (
  <Text type="body2" tone="neutral" spacingHorizontal={5} spacingVertical={6}>
    <Trans
      i18nKey="Staking.faqPostShanghai"
      components={[
        <Text key="title" type="heading5" />,
        <Text key="text" type="body2" tone="neutral" />,
        ...LINKS,
      ]}
    />
  </Text>
)
