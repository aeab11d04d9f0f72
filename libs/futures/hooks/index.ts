export * from './positions'
export * from './useFuturesIsSignInLoading'
