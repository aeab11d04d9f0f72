/*
 * Warns the user if their country has an article in the feature flag's table. The text is chosen
 * by country, with a shared default, and its link opens that country's article. Closing it sets a
 * value in the store, so unlike the banners that are closed for one route, it goes from all
 * screens together.
 */
import { Trans, useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { stakeRestrictionWarningSelector } from '@veltra/app-shared/flags/featureSelectors'
import { openSupportService } from '@veltra/support/openSupportService'
import { getFoundationalComponent } from '@veltra/design/Foundation'
import { Notification } from '@veltra/design/notification'
import { Text } from '@veltra/design/text'
import { setShowStakeRestrictedBanner } from '@veltra/app-shared/appState/actions'
import { showStakeRestrictedBannerSelector } from '@veltra/app-shared/appState/selectors'
import { accountProfileCountrySelector, isAccreditedInvestorSelector } from '@veltra/user-account/identity'

const RawText = getFoundationalComponent(Text)

const TEXTS = 'Staking.restrictedStakeWarning'

/** Tells where staking is restricted, until the user closes it for good. */
export const StakeRestrictedBanner = () => {
  const { i18n } = useTranslation()
  const dispatch = useDispatch()
  const country = useSelector(accountProfileCountrySelector)
  // The type admits undefined, because a country without an entry is a normal case and has to be
  // checked for.
  const articles: Readonly<Record<string, string | undefined>> = useSelector(stakeRestrictionWarningSelector)
  const isWanted = useSelector(showStakeRestrictedBannerSelector)
  const isAccredited = useSelector(isAccreditedInvestorSelector)

  // An unknown country gives a falsy value here, so nothing shows until the profile is there.
  const article = country && articles[country]
  // Three reasons to stay away: no article for the country, closed before, or an accredited
  // investor.
  if (!article || !isWanted || isAccredited) return null

  // A country can have an article but no wording of its own; `exists` then sends it to the default
  // text instead of showing a bare key.
  const ownText = `${TEXTS}.${country}`
  // Trans matches numbered tags in the translation to places in the array: 0 is the plain text and
  // 1 the link. Changing their order would put the link on the wrong words.
  return (
    <Notification
      tone="warning"
      onDismiss={() => void dispatch(setShowStakeRestrictedBanner(false))}
      renderTextWithLink={linkType => (
        <Trans
          i18nKey={i18n.exists(ownText) ? ownText : `${TEXTS}.default`}
          components={[
            <RawText key="text" />,
            <RawText
              key="link"
              type={linkType}
              accessibilityRole="link"
              onPress={() => void openSupportService.openFullUrl(article)}
            />,
          ]}
        />
      )}
    />
  )
}
