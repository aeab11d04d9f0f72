/*
 * Builds the screen of an empty tab: banners at the top, a centred middle part and the Belgian
 * banner beneath it. The account state in the Redux store chooses the middle part, either the
 * caller's illustration, title and description or an ErrorState with a fixed text. The banners
 * stay in both cases, since they stand outside that choice.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import type { IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { BelgiumRegulatoryBanner } from '../banners/BelgiumRegulatoryBanner'
import { TopBanners, type ExtraBanner } from '../banners/TopBanners'
import { Illustration } from '../illustration'
import { ErrorState } from './ErrorState'

/**
 * Kept outside the component, so TopBanners gets the same array at each render.
 */
const BANNERS: readonly ExtraBanner[] = ['belgium-regulatory', 'uk-regulatory']

export type EmptyTabOverviewProps = {
  title: string
  description: string
  illustration: IllustrationName
  /**
   * Comes last in the style of the scrolled content, so a `paddingTop` in it replaces that of the
   * safe area.
   */
  style?: StyleProp<ViewStyle>
}

/** Fills a tab of the app that has no content yet. Nobody knows that of an account that can't be opened. */
export const EmptyTabOverview = ({ title, description, illustration, style }: EmptyTabOverviewProps) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const isAccountAwaited = useSelector(isAccountAwaitedSelector)
  return (
    <Screen>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.content, { paddingTop: top }, style]}
      >
        <TopBanners extraBanners={BANNERS} />
        <Layout grow justify="center">
          {isAccountAwaited ? (
            <ErrorState copy={t('Components.listState.failed')} />
          ) : (
            <Layout spacingHorizontal={7}>
              <Illustration name={illustration} />
              <Text type="heading5" textAlign="center" spacingTop={5} spacingBottom={2}>
                {title}
              </Text>
              <Text type="body2" tone="neutral" textAlign="center">
                {description}
              </Text>
            </Layout>
          )}
          <BelgiumRegulatoryBanner bannerLocation="bottom" spacingTop={4} />
        </Layout>
      </ScrollView>
    </Screen>
  )
}

/**
 * Lets short content fill the whole height, without which the growing Layout would have no room to
 * centre in. Longer content still scrolls.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1 } })
