import { useDispatch, useSelector } from 'react-redux'
import { appLanguageSelector, setAppLocale } from '../appShared'
import { trackingService } from '../tracking/TrackingService'

interface Options {
  onLanguageSelected?: (language: string) => void
}

/** Gives the function that turns the whole app to another language. */
export const useLanguageSelect = ({ onLanguageSelected }: Options = {}) => {
  const dispatch = useDispatch()
  const appLanguage = useSelector(appLanguageSelector)

  return (language: string) => {
    dispatch(setAppLocale(language))
    onLanguageSelected?.(language)
    void trackingService.trackEvent('App language switched', { to: language, from: appLanguage })
  }
}
