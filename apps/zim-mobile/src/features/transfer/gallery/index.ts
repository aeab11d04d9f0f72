import { TransferGallery } from './TransferGallery'

export const gallery = { 'Wallet transfers': TransferGallery }
