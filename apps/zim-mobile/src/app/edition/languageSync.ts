import i18next from 'i18next'
import { writeWidgetValue } from '@veltra/platform/widgets'

/** The home-screen widgets speak the app's language. */
i18next.on('languageChanged', () => {
  void writeWidgetValue('group.com.veltrazim', 'i18n_locales', i18next.languages.join())
})
