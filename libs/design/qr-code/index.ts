export { QRCode, type QRCodeProps, type QRCodeSize } from './QRCode'
export { QRModules } from './QRModules'
