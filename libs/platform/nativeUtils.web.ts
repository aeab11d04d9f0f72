import { logService } from './serviceLog'

export const nativeUtils = {
  country: '',
  reloadAllWidgets: (): unknown => logService('widgets', 'reloadAllWidgets'),
  setWindowBackground: (color: string) => {
    document.body.style.backgroundColor = color
  },
}
