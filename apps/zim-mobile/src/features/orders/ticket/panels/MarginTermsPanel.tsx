import type { ReactNode } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { LineChartAxis } from '@veltra/design/icons/LineChartAxis'
import { Percentage } from '@veltra/design/icons/Percentage'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { setLeverage, setOrderType, setViewedMarginTerms } from '@veltra/order-form/draft/actions'
import { maxLeverageOfOrderFormSelector } from '@veltra/orders/form/margin'
import { assetPairIdSelector, viewedMarginTermsSelector } from '@veltra/order-form/draft/selectors'

/** What margin means, before the first order with it. */
export const MarginTermsPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const sheet = useBottomSheetRef()
  const { action } = useParams<Routes.MarginTermsPanel>()
  const highestLeverage = useSelector(maxLeverageOfOrderFormSelector)
  const hasSeenTerms = useSelector(viewedMarginTermsSelector)

  const accept = () => {
    if (!hasSeenTerms && highestLeverage !== null) {
      dispatch(setLeverage(pair, highestLeverage))
      if (action === 'settle') dispatch(setOrderType(pair, 'settle-position'))
    }
    dispatch(setViewedMarginTerms())
    void sheet.current?.dismiss()
  }
  return (
    <BottomSheet
      ref={sheet}
      title={t('CreateTrade.marginTerms.title')}
      scrollable
      footer={<Button text={t('Shared.gotIt')} tone="primary" emphasis="high" size="xl" onPress={accept} />}
    >
      <Layout gap={3} spacingBottom={6}>
        <Term
          name="leverageSelection"
          icon={Percentage}
          links={{
            1: config.VELTRA_SUPPORT_MAXIMUM_LEVERAGE_ARTICLE_ID ?? '',
            3: config.VELTRA_SUPPORT_MARGIN_ARTICLE_ID ?? '',
          }}
        />
        <Term name="marginProjections" icon={LineChartAxis} />
        <Term
          name="reduceOnly"
          icon={LineChartAxis}
          links={{ 1: config.VELTRA_SUPPORT_OTHER_ORDERS_OPTIONS_ARTICLE_ID ?? '' }}
        />
      </Layout>
    </BottomSheet>
  )
}

interface TermProps {
  name: string
  icon: IconComponent
  /** Articles of the help centre, by the part of the text that leads there. */
  links?: Readonly<Record<number, string>>
}

const MOST_SEGMENTS = 5

const Term = ({ name, icon, links = {} }: TermProps) => {
  const { t } = useTranslation()
  const segments = Array.from({ length: MOST_SEGMENTS }, (_, index): ReactNode => {
    const article = links[index]
    return article === undefined ? (
      <Text key={index} type="body2" tone="neutral" />
    ) : (
      <Text
        key={index}
        type="body2"
        tone="brand"
        accessibilityRole="link"
        onPress={() => void openSupportService.openArticle(article)}
      />
    )
  })
  return (
    <Card accessible={!buildConfig.E2E_MODE}>
      <Layout horizontal gap={4}>
        <CircleIcon icon={icon} size="lg" tone="primary" />
        <Layout flex gap={2}>
          <Text type="heading5">{t(`CreateTrade.marginTerms.${name}.title`)}</Text>
          <Text type="body2" tone="neutral">
            <Trans i18nKey={`CreateTrade.marginTerms.${name}.paragraph`} components={segments as never} />
          </Text>
        </Layout>
      </Layout>
    </Card>
  )
}
