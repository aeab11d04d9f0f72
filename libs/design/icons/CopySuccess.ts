import { createIcon } from './core/createIcon'

export const CopySuccess = createIcon('CopySuccess', {
  lines:
    'M12 15l2 2 4-4m-8-5h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-10a2 2 0 0 1-2-2v-10a2 2 0 0 1 2-2zm-6 8c-1.1 0-2-.9-2-2v-10c0-1.1 .9-2 2-2h10c1.1 0 2 .9 2 2',
})
