import { createIcon } from './core/createIcon'

export const CloseCircle = createIcon('CloseCircle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm13-3l-6 6m0-6l6 6',
})
