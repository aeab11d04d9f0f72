import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { exitApp } from '@veltra/platform/backButton'
import { showDialog } from '@veltra/platform/dialogs'
import { getAcknowledgementKey } from '../state/notices'
import { isBusySelector } from '../state/saving'
import { useRegulatoryDynamicContent } from './useRegulatoryDynamicContent'

/** The second press of a double tap falls on the next notice, which nobody has read by then. */
const PAUSE_IN_MS = 500

/** A notice that only who accepts it leaves, for the next one or for where the notices began. */
export const useNotice = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { replace, goBack } = useNavigation()
  const { name } = useRoute()
  const { regulatoryDynamicContentItems: due } = useRegulatoryDynamicContent()
  // It stays on the screen while that closes, though it is accepted by then.
  const [item] = useState(() => due.find(({ id }) => id === name))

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

  const [isFresh, setIsFresh] = useState(true)
  useEffect(() => {
    const timer = setTimeout(() => setIsFresh(false), PAUSE_IN_MS)
    return () => clearTimeout(timer)
  }, [])
  const accept = () => {
    if (!item) return goBack()
    const next = due[due.findIndex(({ id }) => id === item.id) + 1]
    dispatch(saveRegulatoryItemAcknowledgement(getAcknowledgementKey(item)))
    // The exchange names these routes while the app runs.
    return next ? replace(next.id as RouteName) : goBack()
  }
  return { item, accept, isFresh, isBusy: useSelector(isBusySelector) }
}
