import { placeToCome } from '@veltra/common-components/placeToCome'

export const MaintenanceScreen = placeToCome('Maintenance')
