import { createIcon } from './core/createIcon'

export const CheckCircle = createIcon('CheckCircle', {
  lines: 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm14-3l-5.5 5.5-2.5-2.5',
})
