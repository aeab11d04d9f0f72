import { createIcon } from './core/createIcon'

export const CloseSmall = createIcon('CloseSmall', {
  lines: 'M8 8l8 8m0-8l-8 8',
})
