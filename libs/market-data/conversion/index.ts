export { assetValueConversionService } from './AssetValueConversionService'
export * from './hooks'
