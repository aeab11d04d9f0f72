import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import { dynamicContentConfigSelector } from '@veltra/app-shared/flags/featureSelectors'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { exitApp } from '@veltra/platform/backButton'
import { showDialog } from '@veltra/platform/dialogs'
import { loadAccountPreferences, updateAccountPreferences } from '@veltra/user-account/actions'
import { getAcknowledgementKey } from '../state/notices'
import { useRegulatoryDynamicContent } from './useRegulatoryDynamicContent'

/** A load that has failed goes on in the background, and must keep nobody from trading. */
const isBusySelector = (state: RootState) =>
  [saveRegulatoryItemAcknowledgement, updateAccountPreferences, loadAccountPreferences]
    .map(action => getLoading(state, action))
    .some(({ running, hasFailed }) => running > 0 && !hasFailed)

/** The piece of content that the route is named after. */
export const useContentItem = () => {
  const { name } = useRoute()
  return useSelector(dynamicContentConfigSelector).config?.find(({ id }) => id === name)
}

/** A notice that only who accepts it leaves, for the next one or for where the notices began. */
export const useNotice = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { replace, goBack } = useNavigation()
  const item = useContentItem()
  const { regulatoryDynamicContentItems: due } = useRegulatoryDynamicContent()

  useAndroidBackButton(() => {
    void showDialog({
      title: t('TermsOfService.exitAlert.title'),
      buttons: [
        { text: t('TermsOfService.exitAlert.no'), style: 'cancel' },
        { text: t('TermsOfService.exitAlert.yes'), style: 'destructive', onPress: exitApp },
      ],
    })
    return true
  })

  const accept = () => {
    if (!item) return goBack()
    const next = due[due.findIndex(({ id }) => id === item.id) + 1]
    dispatch(saveRegulatoryItemAcknowledgement(getAcknowledgementKey(item)))
    // The exchange names these routes while the app runs.
    return next ? replace(next.id as RouteName) : goBack()
  }
  return { item, accept, isBusy: useSelector(isBusySelector) }
}
