import { useTranslation } from 'react-i18next'
import { CircleIcon } from '@veltra/design/circle-icon'
import { CandleChartHollow } from '@veltra/design/icons/CandleChartHollow'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Dollar } from '@veltra/design/icons/Dollar'
import { Percentage } from '@veltra/design/icons/Percentage'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface FuturesFeatureItemProps extends LayoutProps {
  icon: IconComponent
  label: string
  description?: string
}

export const FuturesFeatureItem = ({ icon, label, description, ...layout }: FuturesFeatureItemProps) => (
  <Layout horizontal align={description ? 'start' : 'center'} gap={5} {...layout}>
    <CircleIcon icon={icon} />
    <Layout flex gap={1}>
      <Text>{label}</Text>
      {!!description && (
        <Text type="body2" tone="neutral">
          {description}
        </Text>
      )}
    </Layout>
  </Layout>
)

const FEATURES = [
  [CandleChartHollow, 'longShortPositions'],
  [Dollar, 'capitalEfficiency'],
  [Percentage, 'competitiveFees'],
] as const

/** What speaks for futures. */
export const FuturesFeatures = () => {
  const { t } = useTranslation()
  return (
    <Layout gap={7}>
      {FEATURES.map(([icon, name]) => (
        <FuturesFeatureItem
          key={name}
          icon={icon}
          label={t(`futuresGetStarted.${name}Label`)}
          description={t(`futuresGetStarted.${name}Description`)}
        />
      ))}
    </Layout>
  )
}
