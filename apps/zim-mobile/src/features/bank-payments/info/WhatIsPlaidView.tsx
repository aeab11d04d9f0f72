import { Trans, useTranslation } from 'react-i18next'
import { PoweredByPlaid } from '@veltra/common-components/brand-marks'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

const PLAID_SITE = 'plaid.com'

/** Each with a title, a description, and points that have both, too. */
const SECTIONS = {
  infoProtectingData: ['Secure', 'Private'],
  infoRequirements: ['AccountOwnership', 'Ensure'],
  infoProcessingTimes: ['Eur', 'Gbp'],
}

interface WhatIsPlaidViewProps {
  onClose: () => void
  onContactSupportPress: () => void
  onLearnMorePress: () => void
  onPlaidLinkPress: () => void
}

const Section = ({ name, points }: { name: string; points: readonly string[] }) => {
  const { t } = useTranslation()
  const write = (part: string) => t(`Funding.plaid.${name}${part}`)
  return (
    <Layout gap={4}>
      <Text type="heading5">{write('Title')}</Text>
      <Text type="body2">{write('Description')}</Text>
      {points.map(point => (
        <Layout key={point} horizontal gap={3}>
          <Text aria-hidden>•</Text>
          <Layout flex>
            <Text type="label1">{write(`${point}Title`)}</Text>
            <Text type="body2" tone="neutral">
              {write(`${point}Description`)}
            </Text>
          </Layout>
        </Layout>
      ))}
    </Layout>
  )
}

/** What Plaid does, and what the user needs for it. */
export const WhatIsPlaidView = ({
  onClose,
  onContactSupportPress,
  onLearnMorePress,
  onPlaidLinkPress,
}: WhatIsPlaidViewProps) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar title={t('Funding.plaid.fundDirectlyTitle')} onClose={onClose}>
          <Layout spacingBottom={3}>
            <PoweredByPlaid />
          </Layout>
        </Screen.NavBar>
      }
    >
      <Screen.ScrollView>
        <Layout gap={6} spacing={5}>
          <Text type="body2">{t('Funding.plaid.info1')}</Text>
          <Text type="body2">{t('Funding.plaid.info2')}</Text>
          <Button emphasis="none" text={PLAID_SITE} onPress={onPlaidLinkPress} />
          {Object.entries(SECTIONS).map(([name, points]) => (
            <Section key={name} name={name} points={points} />
          ))}
          <Text type="body2">
            <Trans
              i18nKey="Funding.plaid.info3"
              components={[
                <Text key="link" type="label1" tone="brand" role="link" onPress={onContactSupportPress} />,
              ]}
            />
          </Text>
          <Button emphasis="none" text={t('Funding.plaid.learnMore')} onPress={onLearnMorePress} />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
