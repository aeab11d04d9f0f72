import i18next from 'i18next'
import { nativeUtils } from '@veltra/platform/nativeUtils'
import { writeWidgetValue } from '@veltra/platform/widgets'

/** The home-screen widgets speak the app's language. */
i18next.on('languageChanged', () => {
  writeWidgetValue('group.com.veltrazim', 'i18n_locales', i18next.languages.join())
    .then(nativeUtils.reloadAllWidgets)
    .catch(() => undefined)
})
