import { Trans } from 'react-i18next'
import { useSelector } from 'react-redux'
import { canadaSelfCertificationModalWithoutMarginSelector } from '@veltra/app-shared/flags/featureSelectors'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { CertificationStatusKey } from '@veltra/margin/account/eligibility'
import { useCanadaClientCertificationLimit } from '@veltra/margin/account/useCanadaClientCertificationLimit'

const TEXTS = 'Account.settings.clientCertification.descriptions'

/** Only what matters stands out. */
const PARTS = (['neutral', 'primary', 'neutral'] as const).map((tone, index) => (
  <Text key={index} type="body2" tone={tone} />
))

const Description = ({ textKey, limit }: { textKey: string; limit?: string }) => (
  <Text type="body2" textAlign="center">
    <Trans i18nKey={`${TEXTS}.${textKey}`} values={{ limit }} components={PARTS} />
  </Text>
)

/** What a client of this kind may do. */
export const CertificationMeaning = ({ option }: { option: CertificationStatusKey }) => {
  const limit = useCanadaClientCertificationLimit(option)
  const withoutMargin = useSelector(canadaSelfCertificationModalWithoutMarginSelector)
  return (
    <Layout gap={3}>
      <Description textKey={`spot.${option}`} limit={limit} />
      {!withoutMargin && <Description textKey={`margin.${option}`} />}
    </Layout>
  )
}
